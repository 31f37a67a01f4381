import { useLayoutEffect, useRef, useState } from 'preact/hooks';
import { Modal } from '../common/modal.tsx';
import { Text } from '../common/text.tsx';
import { useOnShown } from '../common/use-on-shown.ts';
import './country-picker.css';
import { flagUrl } from './flags.ts';
import type { PhoneCountry } from './phone-countries.ts';

interface CountryPickerProps {
  /** The element below which the list opens. */
  anchor: HTMLElement;
  ariaLabel: string;
  /** The index of the entry that is followed by a separator. */
  separatorIndex: number;
  options: readonly PhoneCountry[];
  selected: PhoneCountry;
  onSelect: (country: PhoneCountry) => void;
  onClose: () => void;
}

const rowHeight = 50;

/** A list of countries that can be searched by typing. */
export function CountryPicker(props: CountryPickerProps) {
  const { anchor, ariaLabel, separatorIndex, options, selected, onSelect, onClose } = props;
  const [highlighted, setHighlighted] = useState(options.indexOf(selected));
  const [place, setPlace] = useState(() => anchor.getBoundingClientRect());
  const list = useRef<HTMLDivElement>(null);
  const typed = useRef('');

  useOnShown(() => {
    const measure = () => setPlace(anchor.getBoundingClientRect());
    // The visual viewport also reports when an on-screen keyboard closes; the window doesn't.
    const viewport = window.visualViewport ?? window;
    viewport.addEventListener('resize', measure);
    const flags = showFlagsOnSight(list.current!);
    return () => {
      viewport.removeEventListener('resize', measure);
      flags.disconnect();
    };
  });

  // Keeps two rows visible above the highlighted one.
  useLayoutEffect(() => {
    list.current!.scrollTop = (highlighted - 2) * rowHeight;
  }, [highlighted]);

  function select(country: PhoneCountry) {
    onSelect(country);
    onClose();
  }

  function onKeyDown(event: KeyboardEvent) {
    const { key } = event;
    const step = { ArrowDown: 1, ArrowUp: -1 }[key];
    if (key === 'Enter') {
      // If a row itself has the focus, the browser already presses it.
      if (event.target !== event.currentTarget) return;
      event.preventDefault();
      return select(options[highlighted]!);
    }
    if (step) {
      event.preventDefault();
      setHighlighted((highlighted + step + options.length) % options.length);
    }
    typed.current = key.length === 1 ? typed.current + key.toLowerCase() : '';
    const found = options.findIndex(({ name }) => typed.current && name.toLowerCase().startsWith(typed.current));
    if (found >= 0) setHighlighted(found);
  }

  return (
    <Modal backgroundStyle="transparent" positionStyle="absolute" onClose={onClose}>
      <div
        ref={list}
        class="country-list"
        role="listbox"
        aria-label={ariaLabel}
        aria-activedescendant={`country-${options[highlighted]!.iso2}`}
        tabIndex={0}
        style={{ '--top': `${place.bottom + 4}px`, left: `${place.left}px`, width: `${place.width}px` }}
        onKeyDown={onKeyDown}
      >
        {options.map((country, index) => (
          <button
            key={country.iso2}
            id={`country-${country.iso2}`}
            type="button"
            role="option"
            aria-selected={country === selected}
            class={`${index === highlighted ? 'highlighted' : ''} ${index === separatorIndex ? 'separated' : ''}`}
            onClick={() => select(country)}
          >
            <span class="flag" data-flag={flagUrl(country.iso2)} />
            <span>
              <Text>{country.name} </Text>
              <Text state="tertiary">+{country.countryCallingCode}</Text>
            </span>
          </button>
        ))}
      </div>
    </Modal>
  );
}

/** Loads a flag only when its row becomes visible. There are about 240 countries, and the list shows five. */
function showFlagsOnSight(list: HTMLElement) {
  const observer = new IntersectionObserver(
    entries => {
      for (const { isIntersecting, target } of entries) {
        if (!isIntersecting || !(target instanceof HTMLElement)) continue;
        target.style.backgroundImage = `url("${target.dataset.flag}")`;
        observer.unobserve(target);
      }
    },
    { threshold: 0.01 },
  );
  for (const flag of list.querySelectorAll('[data-flag]')) observer.observe(flag);
  return observer;
}
