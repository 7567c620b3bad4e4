/*
 * Packs samples into a WAV file in memory: a header of 44 bytes, then the data, either 16 bits a
 * sample or one logarithmic byte.
 */
import { RATE } from './synth';

const PCM = 1;
const MU_LAW = 7;

/** One byte a sample, fine where it is quiet and coarse where it is loud. */
function muLaw(sample: number): number {
    // Adding 132 keeps the exponent from going below 0, and the limit of 32635 keeps it from
    // exceeding 7. For 0.5 the value is 16516, exponent 7, mantissa 0, and the inverted byte is
    // 0x8f.
    const value = Math.min(32635, Math.round(Math.abs(sample) * 32767)) + 132;
    const exponent = 31 - Math.clz32(value) - 7;
    const mantissa = (value >> (exponent + 3)) & 15;
    return ~((sample < 0 ? 128 : 0) | (exponent << 4) | mantissa) & 255;
}

/** A mono file; `small` halves its size for music. */
export function wav(sound: Float32Array, small = false): Buffer {
    const bytes = small ? 1 : 2;
    const file = Buffer.alloc(44 + sound.length * bytes);
    file.write('RIFF', 0, 'latin1');
    file.writeUInt32LE(file.length - 8, 4);
    file.write('WAVEfmt ', 8, 'latin1');
    file.writeUInt32LE(16, 16);
    file.writeUInt16LE(small ? MU_LAW : PCM, 20);
    file.writeUInt16LE(1, 22);
    file.writeUInt32LE(RATE, 24);
    file.writeUInt32LE(RATE * bytes, 28);
    file.writeUInt16LE(bytes, 32);
    file.writeUInt16LE(bytes * 8, 34);
    file.write('data', 36, 'latin1');
    file.writeUInt32LE(sound.length * bytes, 40);
    sound.forEach((sample, i) => {
        if (small) file[44 + i] = muLaw(sample);
        else file.writeInt16LE(Math.round(Math.max(-1, Math.min(1, sample)) * 32767), 44 + i * 2);
    });
    return file;
}
