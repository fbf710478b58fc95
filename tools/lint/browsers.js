// What the compiler's types cannot tell of our oldest browsers.

/** Safari 16.0 reads no file that holds one of these. */
const NEWER = /\(\?(<[=!]|[ims-]+:)/;

const knownExpressions = {
  create: (context) => ({
    Literal(node) {
      if (!NEWER.test(node.regex?.pattern ?? '')) return;
      context.report({ node, message: 'Our oldest browsers know no look-behind and no modifiers.' });
    },
  }),
};

export default { meta: { name: 'browsers' }, rules: { 'known-expressions': knownExpressions } };
