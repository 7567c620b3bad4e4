import { add, cross, length, scale, unit, type Vector } from './vector';

const DEGREE = Math.PI / 180;

/** A place with its own three axes: solids are built in frames, so that they move and turn with them. */
export class Frame {
    /** The ground below the model, unturned. */
    static readonly world = new Frame([0, 0, 0], [1, 0, 0], [0, 1, 0], [0, 0, 1]);

    constructor(
        readonly origin: Vector,
        readonly x: Vector,
        readonly y: Vector,
        readonly z: Vector,
    ) {}

    /** A frame whose y axis runs along a direction; its z axis stays as near to `hint` as it can. */
    static along(origin: Vector, direction: Vector, hint: Vector = [0, 0, 1]): Frame {
        const y = unit(direction);
        let x = cross(y, hint);
        if (length(x) < 0.01) x = cross(y, [1, 0, 0]);
        x = unit(x);
        return new Frame(origin, x, y, cross(x, y));
    }

    /** An unturned frame at a place. */
    static at(origin: Vector): Frame {
        return new Frame(origin, [1, 0, 0], [0, 1, 0], [0, 0, 1]);
    }

    /** The place with these coordinates in the frame. */
    at(a: number, b: number, c: number): Vector {
        const { origin, x, y, z } = this;
        return [
            origin[0] + x[0] * a + y[0] * b + z[0] * c,
            origin[1] + x[1] * a + y[1] * b + z[1] * c,
            origin[2] + x[2] * a + y[2] * b + z[2] * c,
        ];
    }

    /** The direction with these coordinates in the frame. */
    towards(a: number, b: number, c: number): Vector {
        const { x, y, z } = this;
        return [x[0] * a + y[0] * b + z[0] * c, x[1] * a + y[1] * b + z[1] * c, x[2] * a + y[2] * b + z[2] * c];
    }

    /** A frame that hangs on this one, turned by degrees: yaw to its left, pitch forwards, roll to its left. */
    child(offset: Vector, yaw = 0, pitch = 0, roll = 0): Frame {
        let { x, y, z } = this;
        if (yaw) [z, x] = turn(z, x, yaw);
        if (pitch) [y, z] = turn(y, z, pitch);
        if (roll) [x, y] = turn(x, y, roll);
        return new Frame(this.at(...offset), x, y, z);
    }
}

/** Turns two axes in their plane, the first towards the second. */
function turn(a: Vector, b: Vector, degrees: number): [Vector, Vector] {
    const [c, s] = [Math.cos(degrees * DEGREE), Math.sin(degrees * DEGREE)];
    return [add(scale(a, c), scale(b, s)), add(scale(b, c), scale(a, -s))];
}
