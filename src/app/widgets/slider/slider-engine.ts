// Fetched when the first slider is shown: only this class of the package, without its other exports.
export { Splide } from '@splidejs/splide';
