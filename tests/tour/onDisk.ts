import { readdirSync } from 'node:fs';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { type NamedSample, samplesIn } from './sample.ts';

export interface FiledSample extends NamedSample {
  /** "shop/robbing" */
  folder: string;
}

/** Every sample, for tools. Words choose: a feature ("shop"), a topic ("robbing"), a view, or one sample. */
export async function findSamples(...words: string[]): Promise<FiledSample[]> {
  const folders = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .flatMap((file) => /^(.*)\/samples\.ts$/.exec(file.replaceAll('\\', '/'))?.[1] ?? [])
    .sort();
  const all: FiledSample[] = [];
  for (const folder of folders) {
    const file = await import(pathToFileURL(resolve('src', folder, 'samples.ts')).href);
    all.push(...samplesIn(file).map((sample) => ({ ...sample, folder })));
  }
  const isMeant = ({ name, view, folder }: FiledSample): boolean =>
    words.some((word) => word === name || word === view || `/${folder}/`.includes(`/${word}/`));
  return words.length ? all.filter(isMeant) : all;
}
