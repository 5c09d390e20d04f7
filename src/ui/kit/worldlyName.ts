import { GlobalData } from '#core/GlobalData';

/** A player's name behind that of the world, without the mark that some names carry for it. */
export function worldlyName(name: string, world: number | undefined): string {
  if (!Number(world)) return name;
  const mark = `s${world}.`;
  const own = name.startsWith(mark) ? name.slice(mark.length) : name;
  return `${GlobalData.getServerName(Number(world), GlobalData.quDao)}.${own}`;
}
