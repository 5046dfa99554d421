// Asks the services for what a page began with the last time, before the code runs that asks for it: at once for the
// page that opens, later whenever the app says so. The app remembers these requests, and takes the answers
// (`FirstRequests`).
{
  const answers = new Map();

  const send = async (request, Authorization) => {
    const { method, url, headers, body } = JSON.parse(request);
    const signal = AbortSignal.timeout(30_000);
    const reply = await fetch(url, { method, headers: { ...headers, Authorization }, body, signal });
    return { status: reply.status, text: await reply.text() };
  };

  const ask = (requests, credentials) => {
    for (const request of Object.values(requests).filter(Boolean)) {
      const answer = send(request, credentials);
      answer.catch(() => undefined); // the app hears of it
      answers.set(request + credentials, answer);
    }
  };

  globalThis.firstRequests = { answers, ask };

  try {
    const recall = (key) => JSON.parse(localStorage.getItem(`CapacitorStorage.${key}`)) ?? {};
    const { access_token = sessionStorage.getItem('access_token'), token } = recall('AUTH_TOKEN_STORAGE_KEY');
    const credentials = access_token ? `Bearer ${access_token}` : token && `Token ${token}`;
    const { starts, taps } = recall('operator.first-requests');
    const page = location.pathname;
    if (credentials) ask({ ...starts?.['/'], ...(starts?.[page] ?? taps?.[page]) }, credentials);
  } catch {
    // The app asks for everything itself.
  }
}
