import { settings } from '@/core/settings';

/** A file of the showroom on the host of all pictures. */
export const exhibitionFile = (name: string) => `${settings.KAVRIN_ASSETS_URL}/images/grenadier/grenadier-${name}`;

/** The printed catalogue as one tall picture, and as a file to save. */
export const CATALOG_PICTURE = exhibitionFile('catalog.jpg');
export const CATALOG_FILE = exhibitionFile('catalog.pdf');
