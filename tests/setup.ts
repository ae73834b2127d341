// The build writes these into the code; the tests' server leaves them to the page.
Object.assign(globalThis, {
  global: globalThis,
  __DEV__: true,
  process: { env: { EXPO_OS: 'web', NODE_ENV: 'development' } },
});

export {};
