import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';
import { browserBuild } from '../../vite.config.ts';

const { resolve, define } = browserBuild(false);

/** The packages as they come, without what the app does to start faster. */
export default defineConfig({
  root: import.meta.dirname,
  plugins: [react({ compiler: true })],
  resolve: { ...resolve, alias: { 'react-native': 'react-native-web' } },
  define,
  build: {
    outDir: '../../.build/empty',
    emptyOutDir: true,
    rolldownOptions: { shimMissingExports: true },
    chunkSizeWarningLimit: 1200,
  },
});
