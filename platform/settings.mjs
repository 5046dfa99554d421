/** The deployment settings of an app whose services are the stand-ins behind the given origin. */
export function standInSettings(origin) {
  const service = (name) => `${origin}/services/${name}`;
  return {
    version: '1.4.0',
    apiEndpoint: service('learning'),
    engagementApiEndpoint: service('engagement'),
    orvelOSApiEndpoint: service('operator-platform'),
    aiEndpoint: service('assistant'),
    kivApiEndpoint: service('time-and-attendance'),
    giphlyApiEndpoint: service('gifs'),
    chatApiEndpoint: service('chat'),
    getStreamAPIKey: 'stand-in',
    chatMessageDraftCryptoKey: 'only on this machine',
    identityServerEndpoint: service('identity'),
    resetPasswordEndpoint: `${service('identity')}/reset-password`,
    complianceApiEndpoint: service('compliance'),
    visitComplianceUrl: service('compliance-pages'),
    gamificationApiEndpoint: service('gamification'),
    gamificationFlag: 'true',
    ssoAuthority: service('single-sign-on'),
    ssoClientId: 'orvel-pavo',
    ssoRedirectUrl: `${origin}/auth/callback`,
    ssoScopes: 'openid profile',
    addDeviceOneSignal: `${service('push')}/api/v1/players`,
    gtmFlag: 'false',
    knowledgeBaseUrl: 'https://help.orvel.example/pavo',
    whatsNewUrl: 'https://help.orvel.example/pavo/new',
  };
}
