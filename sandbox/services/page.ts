const marks: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };

/** Makes any text safe to stand in a page. */
export const escapeHtml = (text: string) => text.replace(/[&<>"']/g, mark => marks[mark]);

/** A small page that reads well on a phone. The title is plain text, the body is markup. */
export const page = (title: string, body: string) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>
  body { font: 16px/1.5 system-ui, sans-serif; margin: 0 auto; padding: 24px; max-width: 40em; color: #1b2b34 }
  h1 { font-size: 22px } a { color: #01808a } td, th { text-align: left; padding: 4px 8px 4px 0 }
  td { overflow-wrap: anywhere } button { font: inherit; padding: 10px 16px; margin: 4px 0 }
  @media (prefers-color-scheme: dark) { body { background: #14191c; color: #e4eaec } a { color: #4cc6d0 } }
</style>
<h1>${escapeHtml(title)}</h1>
${body}
</html>
`;

/** A page's first script, by which it finds the wallet in the browser build. The phone injects the same text. */
export const providerScript = ({ appUrl }: { appUrl?: string }) =>
  appUrl ? `<script src="${appUrl}/inpage-provider.js"></script>` : '';
