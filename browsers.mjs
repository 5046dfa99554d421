// Refuses what the oldest browsers of the list in `package.json` lack: in scripts as a rule of the lint, in styles as a
// step of the build. What is newer in the language itself isn't in the `lib` of `tsconfig.json`.
import compatData from '@mdn/browser-compat-data/forLegacyNode';
import browserslist from 'browserslist';

const { api, css } = compatData;

/** Phones have the same engines. */
const OLDEST = ['chrome', 'firefox', 'safari'].map((name) => {
  const versions = browserslist().filter((browser) => browser.startsWith(`${name} `));
  return { name, version: Math.min(...versions.map((browser) => parseFloat(browser.split(' ')[1]))) };
});

const isSince = (version, oldest) => parseFloat(String(version).replace('≤', '')) <= oldest;

/** Says who lacks a feature. Not every name is one. */
function findFault(name, feature) {
  const lacking = OLDEST.filter(({ name, version }) => {
    const isThere = ({ flags, version_added: first, version_removed: end }) =>
      !flags && isSince(first, version) && !isSince(end, version);
    return feature?.__compat && ![feature.__compat.support[name]].flat().some(isThere);
  });
  const browsers = lacking.map(({ name, version }) => `${name} ${version}`).join(', ');
  return browsers && `${name} is missing in ${browsers}`;
}

/** Only about these names is TypeScript asked, which takes time. */
const SUSPECTS = new Set(
  [api, ...Object.values(api)]
    .flatMap(Object.entries)
    .filter(([name, feature]) => findFault(name, feature))
    .map(([name]) => name.replace('_static', '')),
);

/** What TypeScript declares in an interface, in the type of its constructor, or for the whole page. */
function findApi({ name, declarations: [{ parent }] }) {
  const owner = parent.name ?? parent.parent?.name;
  if (!owner) return api[name] ?? api.Window[name];
  return api[owner.text]?.[parent.name ? name : `${name}_static`];
}

/** Code may use what it has asked for: `if ('share' in navigator)`. */
export const scriptRule = {
  create(context) {
    const { sourceCode } = context;
    const { getSymbolAtLocation, program } = sourceCode.parserServices;
    return {
      Identifier(node) {
        const symbol = SUSPECTS.has(node.name) && getSymbolAtLocation(node);
        const file = symbol && symbol.declarations?.[0]?.getSourceFile();
        if (!file || !program.isSourceFileDefaultLibrary(file)) return;
        const isAskedFor = ({ test }) => test && sourceCode.getText(test).includes(symbol.name);
        const message = findFault(symbol.name, findApi(symbol));
        if (message && !sourceCode.getAncestors(node).some(isAskedFor)) context.report({ node, message });
      },
    };
  },
};

/** Styles that do no harm where they are missing: they decorate, or save the browser work. */
const DISPENSABLE = [
  '-webkit-tap-highlight-color',
  '@starting-style',
  'contain-intrinsic-height',
  'content-visibility',
  'forced-color-adjust',
  'overflow-clip-margin',
  'scrollbar-color',
  'scrollbar-width',
  'text-size-adjust',
  'text-wrap',
  ':host-context', // Angular replaces it
];

/** Styles may use what stands in `@supports`, or below a plainer value of the same property. */
const hasFallback = (node) =>
  node.name === 'supports' ||
  (node.prop && node.prev()?.prop === node.prop) ||
  (node.parent && hasFallback(node.parent));

const styleCheck = () => {
  const check = (name, feature, node, { result }) => {
    const fault = !DISPENSABLE.includes(name) && findFault(name, feature);
    if (fault && !hasFallback(node)) node.warn(result, fault);
  };
  return {
    postcssPlugin: 'browsers',
    AtRule: (rule, helpers) => check(`@${rule.name}`, css['at-rules'][rule.name], rule, helpers),
    Rule(rule, helpers) {
      for (const [name, word] of rule.selector.matchAll(/:([a-z][\w-]+)/g))
        check(name, css.selectors[word], rule, helpers);
    },
    Declaration(declaration, helpers) {
      check(declaration.prop, css.properties[declaration.prop], declaration, helpers);
      for (const [, word] of declaration.value.matchAll(/([a-z][\w-]*)\(/g))
        check(`${word}()`, css.types[word] ?? css.types.color[word], declaration, helpers);
    },
  };
};
styleCheck.postcss = true;
export default styleCheck;
