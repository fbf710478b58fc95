// The direction of the arrows between our folders, as lint rules, so that an editor shows them too.
// Plain JavaScript, because the linter loads it without any other tool.
import { dirname, join, relative, sep } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('../..', import.meta.url));
const framework = new Set(['core', 'net', 'ui', 'anim']);

/** The folder of `src/` that a file lies in and the floor it stands on; nothing for other files, tests and samples. */
function placeOf(path) {
  const [top, folder, ...rest] = relative(root, path).split(sep);
  if (top !== 'src' || rest.length === 0 || /\.test\.tsx?$|[\\/]samples\.ts$/.test(path)) return undefined;
  return { folder, floor: folder === 'engine' ? 0 : framework.has(folder) ? 1 : 2, painter: rest[0] === 'pixi' };
}

/** The rooms of `art/`: each takes only from those before it. */
const rooms = ['paint', 'people', 'city', 'scenery', 'windows'];

function roomOf(path) {
  const [top, room] = relative(root, path).split(sep);
  return top === 'art' ? rooms.indexOf(room) : -1;
}

function checkRooms(context) {
  const here = roomOf(context.filename);
  return {
    ImportDeclaration(node) {
      const there = roomOf(join(dirname(context.filename), node.source.value));
      if (there > here)
        context.report({ node, message: `art/${rooms[here]}/ takes nothing from art/${rooms[there]}/.` });
    },
  };
}

const importsPointDown = {
  create(context) {
    if (roomOf(context.filename) >= 0) return checkRooms(context);
    const here = placeOf(context.filename);
    if (!here) return {};

    function check(node, extended) {
      const source = node.source?.value;
      if (typeof source !== 'string' || isTypeOnly(node)) return;
      const complain = (message) => context.report({ node, message });
      if (/^pixi\.js(\/|$)/.test(source)) {
        if (!(here.folder === 'engine' && here.painter)) complain('Only src/engine/pixi/ knows the painter.');
        return;
      }
      if (!source.startsWith('.')) return;
      const target = join(dirname(context.filename), source);
      const [top] = relative(root, target).split(sep);
      if (['art', 'practice', 'tests', 'tools'].includes(top)) complain(`The client does not ship ${top}/.`);
      if (source.endsWith('/samples.ts')) complain('The client does not ship samples.');
      const there = placeOf(target);
      if (!there) {
        if (here.floor === 0 && top === 'src') complain('The engine knows nothing of the game.');
      } else if (there.floor > here.floor) {
        complain(`Imports point down: ${here.folder}/ stands below ${there.folder}/. Say lumo.Name inside a function.`);
      } else if (there.floor === 2 && there.folder !== here.folder && !extended(node)) {
        complain('A feature imports from another only the class it extends. Say lumo.Name inside a function.');
      }
    }

    const imports = [];
    const parents = new Set();
    const noteParent = (node) => {
      if (node.superClass?.type === 'Identifier') parents.add(node.superClass.name);
    };
    const onlyParents = (node) =>
      node.specifiers.every((specifier) => specifier.importKind === 'type' || parents.has(specifier.local.name));
    return {
      ImportDeclaration: (node) => void imports.push(node),
      ClassDeclaration: noteParent,
      ClassExpression: noteParent,
      ExportNamedDeclaration: (node) => check(node, () => false),
      ExportAllDeclaration: (node) => check(node, () => false),
      ImportExpression: (node) => check(node, () => false),
      'Program:exit': () => imports.forEach((node) => check(node, onlyParents)),
    };
  },
};

function isTypeOnly(node) {
  if (node.importKind === 'type' || node.exportKind === 'type') return true;
  const kinds = node.specifiers?.map((specifier) => specifier.importKind ?? specifier.exportKind) ?? [];
  return kinds.length > 0 && kinds.every((kind) => kind === 'type');
}

const lumoIsReadLate = {
  create(context) {
    if (!placeOf(context.filename)) return {};
    return {
      MemberExpression(node) {
        if (node.object.type !== 'Identifier' || node.object.name !== 'lumo') return;
        for (let inner = node, outer = node.parent; outer; inner = outer, outer = outer.parent) {
          if (/Function/.test(outer.type)) return;
          // A field of an instance is filled by its constructor, a static one while the module loads.
          if (outer.type === 'PropertyDefinition' && !outer.static && outer.value === inner) return;
        }
        context.report({ node, message: 'lumo is not full while modules load: read it inside a function.' });
      },
    };
  },
};

export default {
  meta: { name: 'floors' },
  rules: { 'imports-point-down': importsPointDown, 'lumo-is-read-late': lumoIsReadLate },
};
