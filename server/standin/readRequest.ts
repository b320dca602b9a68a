import type { Fields } from './kit';

/** Returns the fields of a request's query and body as one record. Files stay files. */
export async function readRequest(request: Request, url: URL): Promise<Fields> {
  const query = Object.fromEntries(url.searchParams);
  if (request.method === 'GET') return query;
  const type = request.headers.get('content-type') ?? '';
  if (type.includes('multipart/form-data')) {
    const parts = (await request.formData()) as unknown as Iterable<[string, string | Blob]>;
    return { ...query, ...Object.fromEntries(parts) };
  }
  const text = await request.text();
  if (!text) return query;
  if (!type.includes('json')) return { ...query, ...Object.fromEntries(new URLSearchParams(text)) };
  const body = parseJson(text);
  return { ...query, ...(Array.isArray(body) ? { array: body } : body) };
}

/** Invalid JSON is passed on as a text, which the endpoint refuses. */
function parseJson(text: string): Fields {
  try {
    return JSON.parse(text);
  } catch {
    return { text };
  }
}
