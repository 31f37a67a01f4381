interface PageHeadProps {
  title: string;
  description: string;
  /** The page's path on the public website. */
  canonical?: string;
  hasIcon?: boolean;
}

/**
 * Hides pictures that can't be loaded, for example offline: the background looks better than the browser's placeholder.
 */
const hideMissingPictures =
  "addEventListener('error',function(e){if(e.target.alt==='')e.target.style.visibility='hidden'},true)";

export function PageHead({ title, description, canonical, hasIcon }: PageHeadProps) {
  return (
    <>
      <meta charset="UTF-8" />
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      <title>{title}</title>
      <meta name="description" content={description} />
      <meta name="robots" content="index, follow" />
      <meta name="theme-color" content="#5d4265" />
      {canonical && <link vite-ignore rel="canonical" href={`${import.meta.env.VITE_DE_WEB ?? ''}${canonical}`} />}
      <link rel="manifest" href="/_site/manifest.json" />
      {hasIcon && <link rel="icon" href="/_site/favicon.ico" />}
      <script>{hideMissingPictures}</script>
    </>
  );
}
