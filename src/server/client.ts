import axios from 'axios';
import { settings } from '@/domain/settings';
import { appVersion, deviceId, platformName } from '@/platform/device';

export const baseUrl = () => settings.backendOrigin;

export const instance = axios.create({
  baseURL: `${baseUrl()}/api/`,
  timeout: 60_000,
  headers: { 'Content-Type': 'application/json', 'Access-Control-Allow-Origin': '*' },
});

instance.interceptors.request.use(async (request) => {
  request.headers.set('App-Version', appVersion());
  request.headers.set('OS-Version', platformName());
  request.headers.set('Device-ID', await deviceId());
  return request;
});

const jsonHeaders = (token: string) => ({
  headers: {
    'Content-Type': 'application/json',
    'x-access-token': token,
    'Access-Control-Allow-Origin': '*',
  },
});

const imageHeaders = (token: string) => ({
  headers: {
    'Content-Type': 'multipart/form-data',
    'x-access-token': token,
    Accept: 'application/json',
    'Access-Control-Allow-Origin': '*',
  },
});

/** Read at the moment of each request, never kept: signing in and out replaces them whole. */
export let requestConfig = jsonHeaders('');
export let requestConfigForImage = imageHeaders('');

export const setToken = (token: string) => {
  requestConfig = jsonHeaders(token);
  requestConfigForImage = imageHeaders(token);
};

export const removeToken = () => setToken('');
