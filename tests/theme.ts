import type { Skin } from '#engine/skin';
import { theme } from '#engine/theme';
import { files } from '#tools/skins';

// The test run puts the skins' plain data in this file's place, which is faster than reading hundreds of files.
theme.add(Object.values(files as Record<string, Record<string, Skin>>).flatMap((file) => Object.values(file)));
