// The build writes these into the code; the tests' server leaves them to the page.
Object.assign(globalThis, {
  global: globalThis,
  __DEV__: true,
  process: { env: { EXPO_OS: 'web', NODE_ENV: 'development' } },
});

// React notes each drawing for the browser's tools, where nobody reads it here.
Object.assign(console, { createTask: undefined, timeStamp: undefined });

// Files share the page's storage, and a player of the one before may still be signed in.
localStorage.clear();

export {};
