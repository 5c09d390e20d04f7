import { Dispatcher } from './events';

/** The seconds between which a sound repeats. */
type Loop = [start: number, end: number];

let context: AudioContext | null = null;

function audio(): AudioContext | null {
  if (typeof AudioContext === 'undefined') return null;
  context ??= new AudioContext({ latencyHint: 'interactive' });
  return context;
}

/** Browsers allow sound only after a touch; what is to play by then begins at once. */
export function unlockSound(): void {
  if (audio()?.state === 'suspended') void context?.resume();
}

/** The game has gone to the background, or has come back. */
export function pauseSound(paused: boolean): void {
  if (context) void (paused ? context.suspend() : context.resume());
}

/** One playing of a sound. Announces "complete" after its last pass, not when it is stopped. */
export class Channel extends Dispatcher {
  private node: AudioBufferSourceNode | null = null;
  private readonly gain: GainNode | null;
  private over = false;

  constructor(
    buffer: Promise<AudioBuffer | null>,
    times: number,
    private level: number,
    loop?: Loop,
  ) {
    super();
    const out = audio();
    this.gain = out?.createGain() ?? null;
    if (!out || !this.gain) return;
    this.gain.gain.value = level;
    this.gain.connect(out.destination);
    void buffer.then((data) => {
      if (this.over || !data || !this.gain) return;
      const node = out.createBufferSource();
      node.buffer = data;
      node.connect(this.gain);
      node.loop = times !== 1;
      if (loop && times <= 0) [node.loopStart, node.loopEnd] = loop;
      node.onended = () => this.end();
      node.start();
      // The clock of a locked context stands still, so this end comes only after all passes have been heard.
      if (times > 1) node.stop(out.currentTime + data.duration * times);
      this.node = node;
    });
  }

  private end(): void {
    if (this.over) return;
    this.over = true;
    this.gain?.disconnect();
    this.dispatchEventWith('complete');
  }

  get volume(): number {
    return this.level;
  }
  set volume(value: number) {
    this.level = value;
    if (this.gain) this.gain.gain.value = value;
  }

  stop(): void {
    if (this.over) return;
    this.over = true;
    const { node, gain } = this;
    if (!node || !gain) return gain?.disconnect();
    // Cut off at once, a sound would click.
    const now = gain.context.currentTime;
    gain.gain.setTargetAtTime(0, now, 0.002);
    node.onended = () => gain.disconnect();
    node.stop(now + 0.015);
  }
}

export class Sound {
  private buffer: Promise<AudioBuffer | null> | null = null;

  constructor(
    private readonly bytes: ArrayBuffer,
    private readonly loop?: Loop,
  ) {}

  /** 0 times or fewer: for ever. */
  play(times = 1, volume = 1): Channel {
    // Decoded when first heard, and then kept.
    this.buffer ??=
      audio()
        ?.decodeAudioData(this.bytes.slice(0))
        .catch(() => null) ?? Promise.resolve(null);
    return new Channel(this.buffer, times, volume, this.loop);
  }
}

export const decodeSound = (bytes: ArrayBuffer, loop?: Loop): Sound => new Sound(bytes, loop);
