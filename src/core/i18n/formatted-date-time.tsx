/*
 * Renders a date in the current locale. Props other than `value` become the `Intl` options, so
 * callers choose the format directly as attributes.
 */
import { useService } from '../container/container-context.ts';
import { namedObserver } from '../container/named-observer.ts';
import { $I18n } from '../service-ids.ts';

interface FormattedDateTimeProps extends Intl.DateTimeFormatOptions {
  readonly value: Date | number;
}

function FormattedDateTimeView({ value, ...options }: FormattedDateTimeProps) {
  return useService($I18n).formatDateTime(value, options);
}

export const FormattedDateTime = namedObserver('FormattedDateTime', FormattedDateTimeView);
