const application = (code: string, name: string, status = 'Enabled') => ({
  code,
  name,
  status,
  url: `https://${code.replace('_', '-')}.example.com/`,
});

/** What a platform account opens besides this app. */
export const userApplications = [
  application('orvel_pavo', 'Orvel Pavo'),
  application('orvel_os', 'Orvel OS'),
  application('zuno', 'Zuno'),
  application('engagement', 'Engagement'),
  application('kiv', 'Kiv'),
  application('kiv_ops', 'Kiv Ops'),
  application('compliance', 'Compliance', 'Disabled'),
];
