// The backend, with the app as it is now. It also installs what is missing.
await import('./start.mjs');

const { createServer } = await import('vite');
const server = await createServer({ mode: 'development' });
await server.listen();
console.log(`Edits show at once at ${server.resolvedUrls.local[0]}`);
