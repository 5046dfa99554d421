import { APP_ORIGIN, SERVICES_ORIGIN } from './addresses.ts';

const SELF = `'self'`;
/** The services' own, when they run on another host. */
const SERVICES = SERVICES_ORIGIN === APP_ORIGIN ? [] : [SERVICES_ORIGIN];

/**
 * What a page of the app may load and run. A host whose services have origins of their own
 * adds those to `connect-src`, `img-src` and `media-src`, and whatever the tags of its tag manager need.
 */
const DIRECTIVES = {
  'default-src': [SELF],
  'script-src': [
    SELF,
    'https://www.youtube.com/iframe_api', // the YouTube player's programming interface
    'https://www.youtube.com/s/player/', // and the rest of it, which the first loads
    'https://www.googletagmanager.com/gtm.js', // tag manager
    'https://w.soundcloud.com/player/api.js', // reports when the SoundCloud player plays
  ],
  'connect-src': [
    SELF,
    ...SERVICES,
    ...SERVICES.map((origin) => origin.replace('http', 'ws')), // the chat
    'https://chat.stream-io-api.com', // the hosted chat service
    'wss://chat.stream-io-api.com', // and what it tells by itself
    'https://api.giphy.com', // finds the GIFs that people put into comments
    'https://dc.services.visualstudio.com', // telemetry
    'https://firebaseinstallations.googleapis.com', // remote configuration: makes this browser known
    'https://firebaseremoteconfig.googleapis.com', // and tells which versions of the app may run
    'https://onesignal.com/api/v1/players', // push service: makes this phone known
    'https://www.googletagmanager.com', // tag manager
  ],
  // Angular puts the styles of components into style elements.
  'style-src': [SELF, `'unsafe-inline'`],
  // Files that the user has just picked are shown from memory.
  'img-src': [
    SELF,
    ...SERVICES,
    'data:',
    'blob:',
    'https://*.giphy.com', // the GIFs that people put into comments
    'https://*.stream-io-cdn.com', // the pictures that people send in chats
    'https://www.googletagmanager.com',
  ],
  'media-src': [SELF, ...SERVICES, 'blob:'],
  'frame-src': [
    'https://www.youtube.com', // video player
    'https://player.vimeo.com', // video player
    'https://w.soundcloud.com', // audio player
    'https://www.google.com/maps', // map of a training session's place
  ],
  'object-src': [`'none'`],
  'base-uri': [SELF],
  'form-action': [SELF],
  // Not even a page of the app: whoever gets one framed in a comment would direct the reader's taps.
  'frame-ancestors': [`'none'`],
  'require-trusted-types-for': [`'script'`],
  'trusted-types': [
    'angular',
    'angular#components', // the CDK
    'angular#unsafe-bypass', // markup and frame addresses that the app itself has checked
    'dompurify', // the cleaner of markup from services
    'goog#html', // the tag manager
    'orvel', // the app itself, for scripts of outside services
    'youtube-widget-api', // the YouTube player's programming interface
    `'allow-duplicates'`, // the app and the assistant each bring an Angular of their own
  ],
};

export const CONTENT_SECURITY_POLICY = Object.entries(DIRECTIVES)
  .map(([directive, sources]) => [directive, ...sources].join(' '))
  .join('; ');
