import { EMAIL_PATTERN } from './email-pattern';

describe('EMAIL_PATTERN', () => {
  it.each([
    { address: 'lucia.ferrer@casa-alameda.com', fits: true },
    { address: "o'brien,{front}/desk+1@bar.co.uk", fits: true },
    { address: 'lucia@casa.c', fits: false },
    { address: 'lucia@casa', fits: false },
    { address: 'lucia@ferrer@casa.com', fits: false },
    { address: 'lucía@casa.com', fits: false },
    { address: 'lucia@casa.com ', fits: false },
  ])('$address: $fits', ({ address, fits }) => {
    expect(EMAIL_PATTERN.test(address)).toBe(fits);
  });
});
