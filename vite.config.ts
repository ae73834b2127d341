import babel from '@rolldown/plugin-babel';
import react from '@vitejs/plugin-react';
import { defineConfig, type UserConfig } from 'vite';

const extensions = ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'];

const worklets = {
  preset: () => ({ plugins: ['react-native-worklets/plugin'] }),
  rolldown: { filter: { code: /useAnimated|useDerivedValue|'worklet'|Gesture\./ } },
};

const icons = {
  preset: () => ({ plugins: [`${import.meta.dirname}/scripts/inlineIcons.cjs`] }),
  rolldown: { filter: { code: '@mdi/js' } },
};

/** Packages that only make up for what a browser has anyway, and the small modules that serve there. */
const ofTheBrowser = (modules: Record<string, string>) =>
  Object.entries(modules).map(([name, module]) => ({
    find: new RegExp(`^${name}$`),
    replacement: `${import.meta.dirname}/src/platform/${module}.web.tsx`,
  }));

/** What the browser needs to run the phone's code; the tests build with the same. */
export const browserBuild = (development: boolean) =>
  ({
    plugins: [react({ compiler: true }), babel({ presets: [worklets, icons] })],
    resolve: {
      alias: [
        { find: /^@\//, replacement: `${import.meta.dirname}/src/` },
        { find: /^@(backend|tests)\//, replacement: `${import.meta.dirname}/$1/` },
        { find: /^react-native$/, replacement: 'react-native-web' },
        ...ofTheBrowser({
          'react-native-svg': 'svg',
          'expo-image': 'image',
          'expo-linear-gradient': 'linearGradient',
          '@react-navigation/(native-stack|bottom-tabs)': 'navigators',
        }),
      ],
      extensions,
    },
    // Found up front: one that turns up later reloads the page.
    optimizeDeps: {
      entries: ['index.web.ts'],
      include: ['react/compiler-runtime'],
      rolldownOptions: { shimMissingExports: true, resolve: { extensions } },
    },
    define: {
      global: 'globalThis',
      'process.env.EXPO_OS': '"web"',
      // That address is for phones. A browser asks where its page came from.
      'process.env.EXPO_PUBLIC_BACKEND_ORIGIN': '""',
      'process.env.NODE_ENV': JSON.stringify(development ? 'development' : 'production'),
      __DEV__: JSON.stringify(development),
    },
  }) satisfies UserConfig;

/** The local backend of `npm run dev`. */
const backend = `http://localhost:${process.env.PORT ?? 8080}`;

export default defineConfig(({ mode }) => ({
  ...browserBuild(mode === 'development'),
  // The tests build with other plugins: they would find each other's packages outdated, and replace them in use.
  cacheDir: 'node_modules/.vite/app',
  server: {
    proxy: {
      '^/(api|payments|pictures|outbox|documents)\\b': backend,
      '/socket.io': { target: backend, ws: true },
    },
  },
  build: {
    outDir: '.build/web',
    emptyOutDir: true,
    rolldownOptions: {
      // One package exports types as if they were values.
      shimMissingExports: true,
      // A browser asks for six files at a time: what many screens share comes as one.
      output: {
        codeSplitting: {
          groups: [
            { name: 'initial', tags: ['$initial'], priority: 2 },
            { name: 'common', minShareCount: 8 },
          ],
        },
      },
    },
    chunkSizeWarningLimit: 1200,
  },
}));
