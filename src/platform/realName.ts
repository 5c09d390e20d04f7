import { CommonConfig } from '#core/CommonConfig';

type Verify = (name: string, code: string, done: () => void) => void;

const services = new Map<number, Verify>();

/** Each platform checks real names by its own service. */
export function addRealName(platform: number, verify: Verify): void {
  services.set(platform, verify);
}

export const verifyName: Verify = (name, code, done) => services.get(CommonConfig.platform)?.(name, code, done);
