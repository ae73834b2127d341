const icons = require('@mdi/js');

/**
 * Puts the paths of the imported icons where they are used. The package is one module of 7,000 icons: without
 * this the phone would carry them all, and the browser's first load those of every screen.
 */
module.exports = ({ types }) => ({
  visitor: {
    ImportDeclaration(path) {
      if (path.node.source.value !== '@mdi/js') return;
      const constants = path.node.specifiers.map(({ local, imported }) =>
        types.variableDeclarator(local, types.stringLiteral(icons[imported.name])),
      );
      path.replaceWith(types.variableDeclaration('const', constants));
    },
  },
});
