// The build writes these into the code; the tests' server leaves them to the page.
Object.assign(globalThis, {
  global: globalThis,
  __DEV__: true,
  process: { env: { EXPO_OS: 'web', NODE_ENV: 'development' } },
});

// React notes each drawing for the browser's tools, where nobody reads it here.
Object.assign(console, { createTask: undefined, timeStamp: undefined });

export {};
