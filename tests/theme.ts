import type { Skin } from '#engine/skin';
import { theme } from '#engine/theme';

// The test run puts the skins' plain data in this file's place, which is faster than reading hundreds of files. Its
// cache keeps no file that calls glob( by name, so new skins are always seen.
const files = import.meta.glob('/src/**/*Skin{,s}.ts', { eager: true });
theme.add(Object.values(files as Record<string, Record<string, Skin>>).flatMap((file) => Object.values(file)));
