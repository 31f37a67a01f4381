/// <reference types="vite/client" />

/** Filled in by the build. Absent in unit tests. */
declare const __BUILD_VERSION__: string | undefined;
declare const __BUILD_REVISION__: string | undefined;
declare const __BUILD_PRODUCT__: 'app' | 'ospra-messenger' | undefined;
declare const __SIMULATED_SHELL__: boolean | undefined;

/** The open-source packages that the build really ships, by name. */
declare module 'virtual:licences' {
  export interface UsedLicense {
    readonly name: string;
    readonly version: string;
    readonly licenseName: string;
    /** Name and version, joined by an at sign. */
    readonly id: string;
    readonly licenseText: string;
    readonly repository: string;
  }

  export const usedLicenses: readonly UsedLicense[];
}
