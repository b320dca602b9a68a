import axios from 'axios';
import type { Standin } from '.';

/** Where the app under test believes its back ends to be: one path for each role. */
export const hosts = {
  EXPO_PUBLIC_KDVHOST: 'http://standin/kdvapi',
  EXPO_PUBLIC_DMSHOST: 'http://standin/dmsapi',
  EXPO_PUBLIC_RQKHOST: 'http://standin/rqkhost',
  EXPO_PUBLIC_PWXHOST: 'http://standin/pwxhost',
  EXPO_PUBLIC_SHOPHOST: 'http://standin/shophost/',
};

/** Lets the app under test ask this stand-in, without a port. */
export function connect(standin: Standin) {
  axios.defaults.adapter = 'fetch';
  axios.defaults.env = {
    ...axios.defaults.env,
    fetch: (request: Request) => standin.fetch(request),
    Request,
    Response,
  } as typeof axios.defaults.env;
}
