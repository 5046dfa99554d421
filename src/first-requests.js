// Asks the services at once for what the page began with the last time: the code that asks for it has yet to arrive.
// The app remembers these requests, and takes the answers (`FirstRequests`).
{
  const answers = (globalThis.firstAnswers = new Map());

  const ask = async (request, Authorization) => {
    const { method, url, headers, body } = JSON.parse(request);
    const signal = AbortSignal.timeout(30_000);
    const reply = await fetch(url, { method, headers: { ...headers, Authorization }, body, signal });
    return { status: reply.status, text: await reply.text() };
  };

  try {
    const recall = (key) => JSON.parse(localStorage.getItem(`CapacitorStorage.${key}`)) ?? {};
    const { access_token = sessionStorage.getItem('access_token'), token } = recall('AUTH_TOKEN_STORAGE_KEY');
    const credentials = access_token ? `Bearer ${access_token}` : token && `Token ${token}`;
    const { '/': always, [location.pathname]: here } = recall('operator.first-requests');
    const requests = credentials ? Object.values({ ...always, ...here }).filter(Boolean) : [];
    for (const request of requests) {
      const answer = ask(request, credentials);
      answer.catch(() => undefined); // the app hears of it
      answers.set(request + credentials, answer);
    }
  } catch {
    // The app asks for everything itself.
  }
}
