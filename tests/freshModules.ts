import { vi } from 'vitest';

// Files share a process, and yet none finds what another has left in the game's modules.
vi.resetModules();
