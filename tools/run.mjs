// Every command starts here, in plain JavaScript: on a fresh machine nothing else can run yet.
// `node tools/run.mjs start` installs what is missing, then goes on in tools/start.ts.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, readFileSync } from 'node:fs';
import { dirname, relative } from 'node:path';
import { fileURLToPath } from 'node:url';

const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`Lumo needs Node 20.19 or newer; this is ${process.versions.node}.`);
  process.exit(1);
}

process.chdir(fileURLToPath(new URL('..', import.meta.url)));
await installMissing();

const { register } = await import('tsx/esm/api');
register();
try {
  await import(`./${process.argv[2]}.ts`);
} catch (error) {
  const trouble = troubleWithFiles(error);
  if (!trouble) throw error;
  console.error(trouble);
  process.exit(1);
}

/** What the machine's owner can mend, in plain words. The bundler has no codes for it. */
function troubleWithFiles({ code, path, message }) {
  if (/ENOSPC|EDQUOT|No space left/.test(message)) return 'The disk is full. Make room, and start Lumo again.';
  if (!path || !['EACCES', 'EPERM', 'EROFS'].includes(code)) return undefined;
  const folder = relative('.', dirname(path));
  return `Lumo may not use its files in ${folder} (${code}). Do they belong to another user, as after a start with sudo?`;
}

async function installMissing() {
  const missing = missingPackages();
  if (missing.length === 0) return;
  // Beside packages that are there, `install` adds only what is missing; `ci` would first delete
  // them all, also under a server that is running from them.
  const verb = existsSync('node_modules') ? 'install' : 'ci';
  console.error(verb === 'ci' ? 'Installing packages…' : `Installing ${missing.join(', ')}…`);
  const args = [verb, '--include=dev', '--no-audit', '--no-fund', '--loglevel=error'];
  const npm = process.env.npm_execpath;
  const run = npm?.endsWith('.js')
    ? spawn(process.execPath, [npm, ...args], { stdio: ['ignore', 2, 2] })
    : spawn('npm', args, { stdio: ['ignore', 2, 2], shell: process.platform === 'win32' });
  const word = setInterval(() => console.error('Still installing…'), 4000);
  const [status] = await once(run, 'exit');
  clearInterval(word);
  if (status !== 0) {
    console.error('The packages could not be installed: npm says why above.');
    process.exit(1);
  }
  console.error('The packages are installed.');
}

/** What the lock file asks for and node_modules does not hold, or holds in another version. */
function missingPackages() {
  const wanted = readPackages('package-lock.json');
  const installed = readPackages('node_modules/.package-lock.json');
  return Object.entries(wanted)
    .filter(([path, { optional, version }]) => {
      if (path === '') return false;
      // Binaries for other machines are optional and rightly absent.
      return installed[path] ? installed[path].version !== version : !optional;
    })
    .map(([path]) => path.replace(/^.*node_modules\//, ''));
}

function readPackages(file) {
  return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {};
}
