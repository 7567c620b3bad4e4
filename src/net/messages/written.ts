/*
 * Hands out a codec's own read and write as plain functions, detached from the codec, so neither
 * may rely on this.
 */
import type { Codec } from './codecs';
import type { InBuffer } from './InBuffer';
import type { OutBuffer } from './OutBuffer';

export type Reader = (input: InBuffer) => unknown;
export type Writer = (output: OutBuffer, value: unknown) => void;

export const readerOf = (codec: Codec<unknown>): Reader => codec.read;
export const writerOf = (codec: Codec<unknown>): Writer => codec.write;
