import type { FastifyPluginAsync } from 'fastify';
import { withProduct } from '../signed-in.ts';
import { toChannels } from './operators.ts';

/** What the operator that is active here has and how it looks. */
export const configuration: FastifyPluginAsync = async (server) => {
  server.get('/products', ({ user }) => {
    const { learning, engagement, timeAndAttendance, hasCompliance } = user.account.learningOperator;
    return {
      zuno_enabled: !!learning,
      engagement_enabled: !!engagement,
      kiv_enabled: !!timeAndAttendance,
      compliance_enabled: !!hasCompliance,
    };
  });

  server.get(
    '/v1/lxp/settings',
    { preValidation: withProduct('learning') },
    ({ user }) => user.account.learningOperator.learning,
  );
  server.get('/v2/lxp/custom-labels', ({ user }) => user.account.learningOperator.labels ?? {});

  server.get('/v2/branding', ({ user }) => {
    const { colour, banner, background, logo, icon } = user.account.learningOperator;
    return {
      primary_orvel_pavo_color: colour ?? null,
      primary_orvel_pavo_color_rgb: colour ? toChannels(colour) : null,
      banner_image: banner ?? null,
      background_image: background?.wide ?? null,
      portrait_image: background?.tall ?? null,
      brand_logo: logo ?? null,
      brand_nav_icon: icon ?? null,
    };
  });
};
