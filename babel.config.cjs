// Only the phone's bundle is built with Babel; the browser's build is in vite.config.ts.
module.exports = (api) => {
  api.cache(true);
  return {
    presets: [['babel-preset-expo', { 'react-compiler': {} }]],
    plugins: ['./scripts/inlineIcons.cjs'],
  };
};
