export const WebPage = ({ url }: { url: string }) => (
  <iframe
    src={url}
    title={url}
    style={{ flex: 1, border: 0 }}
    sandbox="allow-scripts allow-forms allow-popups"
  />
);
