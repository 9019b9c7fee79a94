import type { FastifyInstance } from 'fastify';

// Like the real ones, these pages are whole only where their script runs.
const page = (title: string, text: string) =>
  `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
   <title>${title}</title><body style="margin:20px;font:15px/1.6 sans-serif"><h1 style="font-size:20px">${title}</h1><p>${text}
   <footer></footer><script>document.querySelector('footer').textContent = '© Velor Water'</script>`;

const pages = {
  '/en-us/': page('Velor Water', 'Drinking water and wastewater services for homes, companies and institutions.'),
  '/en-us/Privacy-Policy': page(
    'Privacy Policy',
    'We use your personal details to provide water and wastewater services, and share them only as the law requires.',
  ),
};

/** The pages of the utility's web site that the app opens. */
export async function site(app: FastifyInstance) {
  for (const [path, html] of Object.entries(pages)) {
    app.get(path, (_request, reply) => reply.type('text/html; charset=utf-8').send(html));
  }
}
