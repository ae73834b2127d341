import type { Backend } from '@backend/backend';
import { type AxiosAdapter, AxiosError, type AxiosResponse } from 'axios';

/** Lets the app's HTTP client ask a backend in this process, with the same endings as over a network. */
export const backendAdapter =
  (backend: Backend): AxiosAdapter =>
  async (config) => {
    const { status, body } = await backend.handle({
      method: config.method ?? 'get',
      path: config.url ?? '',
      headers: Object.fromEntries(
        Object.entries(config.headers).map(([name, value]) => [name, String(value)]),
      ),
      body: config.data instanceof FormData ? config.data : JSON.parse(config.data ?? 'null'),
    });
    const response: AxiosResponse = {
      status,
      statusText: '',
      headers: {},
      config,
      data: body,
    };
    if (status < 400) return response;
    const code = status < 500 ? AxiosError.ERR_BAD_REQUEST : AxiosError.ERR_BAD_RESPONSE;
    throw new AxiosError(`Request failed with status code ${status}`, code, config, null, response);
  };

/** A client without any network. */
export const noNetwork: AxiosAdapter = async (config) => {
  throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
};
