/*
 * Renders a number in the current locale, with the props other than `value` as `Intl` options,
 * such as a fixed number of decimals.
 */
import { useService } from '../container/container-context.ts';
import { namedObserver } from '../container/named-observer.ts';
import { $I18n } from '../service-ids.ts';

interface FormattedNumberProps extends Intl.NumberFormatOptions {
  readonly value: number;
}

function FormattedNumberView({ value, ...options }: FormattedNumberProps) {
  return useService($I18n).formatNumber(value, options);
}

export const FormattedNumber = namedObserver('FormattedNumber', FormattedNumberView);
