import { readFileSync } from 'node:fs';

/** What the bundler tells of a package whose code is in the client. */
interface Library {
  name: string;
  /** Its licence file, if it brings one. */
  text?: string;
}

/** Whose the packages without a licence file are. All of them are under the MIT licence. */
const OWNERS: Record<string, string | undefined> = {
  'qrcode-generator': '2009 Kazuhiko Arase',
};
const LILITA = 'Copyright (c) 2011 Juan Montoreano (juan@remolacha.biz), with Reserved Font Names "Lilita One"';
/** The bundler does not know what pictures and letters are made of. */
const ART: Library[] = [
  { name: 'Fluent Emoji, in the pictures', text: mit('Microsoft Corporation') },
  {
    name: 'Nunito and Lilita One, of which the letters are made',
    // Both are under the same licence.
    text: `${LILITA}\n${readFileSync('node_modules/@fontsource/nunito/LICENSE', 'utf8')}`,
  },
];

/** Whoever hands on the client has to hand on these notices with it. */
export function licensesOf(libraries: readonly Library[]): string {
  const notices = [...libraries, ...ART].map(({ name, text }) => {
    const owner = OWNERS[name];
    if (!text && !owner) throw new Error(`${name} has no licence file: tools/licenses.ts has to say whose it is`);
    return `${name}\n\n${text ?? mit(owner!)}\n`;
  });
  return notices.join(`\n${'-'.repeat(80)}\n\n`);
}

function mit(owner: string): string {
  return `MIT License

Copyright (c) ${owner}

Permission is hereby granted, free of charge, to any person obtaining a copy of this software and associated documentation files (the "Software"), to deal in the Software without restriction, including without limitation the rights to use, copy, modify, merge, publish, distribute, sublicense, and/or sell copies of the Software, and to permit persons to whom the Software is furnished to do so, subject to the following conditions:

The above copyright notice and this permission notice shall be included in all copies or substantial portions of the Software.

THE SOFTWARE IS PROVIDED "AS IS", WITHOUT WARRANTY OF ANY KIND, EXPRESS OR IMPLIED, INCLUDING BUT NOT LIMITED TO THE WARRANTIES OF MERCHANTABILITY, FITNESS FOR A PARTICULAR PURPOSE AND NONINFRINGEMENT. IN NO EVENT SHALL THE AUTHORS OR COPYRIGHT HOLDERS BE LIABLE FOR ANY CLAIM, DAMAGES OR OTHER LIABILITY, WHETHER IN AN ACTION OF CONTRACT, TORT OR OTHERWISE, ARISING FROM, OUT OF OR IN CONNECTION WITH THE SOFTWARE OR THE USE OR OTHER DEALINGS IN THE SOFTWARE.`;
}
