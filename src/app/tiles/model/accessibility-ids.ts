/** Every tile marks what a tap opens with this id, so look for it inside one tile only. */
export enum AccessibilityIds {
  masterTileTrigger = 'd96614df-9e0b-453d-baab-5af4145ea764',
}
