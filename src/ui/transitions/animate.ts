import { reducedMotionQuery } from '#ui/pictures/still-pictures.ts';

const isReduced = () => matchMedia(reducedMotionQuery).matches;

/**
 * Like `element.animate`, but members who have set their device to reduced motion see the last keyframe at once. The
 * animation ends at the same time in both cases. `globals.css` does the same for all transitions and CSS animations.
 */
export function animate(
  element: Element,
  keyframes: Keyframe[] | PropertyIndexedKeyframes,
  options: KeyframeAnimationOptions,
): Animation {
  return element.animate(keyframes, isReduced() ? { ...options, easing: 'step-start' } : options);
}

/** Returns the behaviour for scrolling that the member should be able to follow. */
export const smoothScroll = (): ScrollBehavior => (isReduced() ? 'instant' : 'smooth');
