import { Frame } from './Frame';
import type { Material } from './Material';
import { add, cross, length, scale, subtract, unit, type Vector } from './vector';

type Surface = (u: number, v: number) => Vector;

/** A ring of `loft`: its height, its radii and, if it lies off the axis, its middle. */
export type Ring = readonly [y: number, rx: number, rz?: number, x?: number, z?: number];

/** A material as it is used in a model. */
interface Coat {
    material: Material;
    /** Only hides what lies behind it and leaves no pixels. */
    hides: boolean;
}

const TURN = 2 * Math.PI;
/** How far the middle of a rounded end stands from a tube's end, and its width there, in parts of the radius. */
const ROUNDED_END = [0.94, 0.75, 0.38].map(width => [Math.sqrt(1 - width * width), width] as const);

/** The direction from the middle of a ball to the point (u, v) of its surface. */
const onBall = (u: number, v: number): Vector => {
    const around = u * TURN;
    const down = v * Math.PI;
    return [Math.sin(around) * Math.sin(down), Math.cos(down), Math.cos(around) * Math.sin(down)];
};

/**
 * Solids made of triangles, ready to be drawn from any side (`draw`).
 * The ground is y = 0, the model stands on the origin and looks along z. A unit is about one pixel.
 */
export class Model {
    vertexCount = 0;
    triangleCount = 0;
    /** Three numbers for each vertex. */
    points = new Float32Array(3 * 8192);
    normals = new Float32Array(3 * 8192);
    /** What patterns see as `u`, `v` and `w`. */
    places = new Float32Array(3 * 8192);
    /** Three vertices for each triangle. */
    corners = new Uint32Array(3 * 16384);
    /** The index in `coats` and the number of the solid for each triangle. */
    coatOf = new Uint16Array(16384);
    solidOf = new Uint16Array(16384);
    readonly coats: Coat[] = [];
    private solids = 0;
    private hiding = false;

    /** Takes everything out, to build the next model in the same memory. */
    clear(): void {
        this.vertexCount = this.triangleCount = this.solids = this.coats.length = 0;
        this.hiding = false;
    }

    /** Solids added by `build` only hide others: so layers fit that are drawn apart. */
    holdOut(build: () => void): void {
        this.hiding = true;
        build();
        this.hiding = false;
    }

    /**
     * A surface of `columns` x `rows` quads: `surface` gives its points for u and v from 0 to 1.
     * `open`: it has edges on the left and right, else u = 1 meets u = 0.
     */
    grid(
        columns: number,
        rows: number,
        surface: Surface,
        material: Material,
        { open = false, places }: { open?: boolean; places?: Surface } = {},
    ): void {
        const first = this.vertexCount;
        const width = columns + 1;
        this.reserve(width * (rows + 1), columns * rows * 2);
        for (let row = 0; row <= rows; row++) {
            for (let column = 0; column <= columns; column++) {
                const [u, v] = [column / columns, row / rows];
                this.vertex(surface(u, v), places && !this.hiding ? places(u, v) : [u, v, 0]);
            }
        }
        if (!this.hiding) this.gridNormals(first, columns, rows, open);
        const coat = this.coat(material);
        for (let row = 0; row < rows; row++) {
            for (let column = 0; column < columns; column++) {
                const a = first + row * width + column;
                this.triangle(a, a + 1, a + width + 1, coat);
                this.triangle(a, a + width + 1, a + width, coat);
            }
        }
        this.solids++;
    }

    /** A flat face. Its places are lengths: u from a to b, v from a to d. */
    quad(a: Vector, b: Vector, c: Vector, d: Vector, material: Material, normal?: Vector): void {
        const [right, up] = [subtract(b, a), subtract(d, a)];
        const facing = normal ?? unit(cross(right, up));
        const [width, height] = [length(right), length(up)];
        const first = this.vertexCount;
        this.reserve(4, 2);
        this.vertex(a, [0, 0, 0], facing);
        this.vertex(b, [width, 0, 0], facing);
        this.vertex(c, [width, height, 0], facing);
        this.vertex(d, [0, height, 0], facing);
        const coat = this.coat(material);
        this.triangle(first, first + 1, first + 2, coat);
        this.triangle(first, first + 2, first + 3, coat);
        this.solids++;
    }

    /** A box around a middle; `half` is its reach along each axis. */
    box(frame: Frame, middle: Vector, half: Vector, material: Material): void {
        const corner = (x: number, y: number, z: number): Vector =>
            frame.at(middle[0] + x * half[0], middle[1] + y * half[1], middle[2] + z * half[2]);
        for (const side of [-1, 1]) {
            const face = (...at: [Vector, Vector, Vector, Vector]): void => this.quad(...at, material);
            face(corner(-1, -1, side), corner(1, -1, side), corner(1, 1, side), corner(-1, 1, side));
            face(corner(side, -1, -1), corner(side, -1, 1), corner(side, 1, 1), corner(side, 1, -1));
            face(corner(-1, side, 1), corner(1, side, 1), corner(1, side, -1), corner(-1, side, -1));
        }
    }

    /**
     * A body through rings around the frame's y axis, closed at both ends.
     * Its places are the direction from the axis (u, w) and the height (v).
     */
    loft(
        frame: Frame,
        rings: readonly Ring[],
        material: Material,
        {
            columns = 14,
            square = 2,
            ripple,
        }: {
            columns?: number;
            /** 2: round, more: nearer to a box. */
            square?: number;
            /** Widens or narrows it at u. */
            ripple?: (u: number, v: number) => number;
        } = {},
    ): void {
        const [bottom, top] = [rings[0], rings[rings.length - 1]];
        if (!bottom || !top) return;
        const all = [[bottom[0], 0, 0, bottom[3], bottom[4]], ...rings, [top[0], 0, 0, top[3], top[4]]] as const;
        const rows = all.length - 1;
        const round = (value: number): number => Math.sign(value) * Math.abs(value) ** (2 / square);
        this.grid(
            columns,
            rows,
            (u, v) => {
                const [y, rx, rz = rx, x = 0, z = 0] = all[Math.round(v * rows)] ?? bottom;
                const wide = ripple ? ripple(u, v) : 1;
                return frame.at(
                    x + round(Math.sin(u * TURN)) * rx * wide,
                    y,
                    z + round(Math.cos(u * TURN)) * rz * wide,
                );
            },
            material,
            {
                places: (u, v) => [Math.sin(u * TURN), (all[Math.round(v * rows)] ?? bottom)[0], Math.cos(u * TURN)],
            },
        );
    }

    /** A ball, or with three radii an egg. Its places are the direction from its middle. */
    ball(
        frame: Frame,
        middle: Vector,
        radius: number | Vector,
        material: Material,
        { columns = 14, rows = 9 }: { columns?: number; rows?: number } = {},
    ): void {
        const [rx, ry, rz] = typeof radius === 'number' ? [radius, radius, radius] : radius;
        this.grid(
            columns,
            rows,
            (u, v) => {
                const [x, y, z] = onBall(u, v);
                return frame.at(middle[0] + x * rx, middle[1] + y * ry, middle[2] + z * rz);
            },
            material,
            { places: onBall },
        );
    }

    /** A tube with rounded ends through points, each with its radius. `flatten` narrows it along `hint`. */
    tube(
        points: readonly Vector[],
        radii: readonly number[],
        material: Material,
        { columns = 10, flatten = 1, hint }: { columns?: number; flatten?: number; hint?: Vector } = {},
    ): void {
        const [first, second] = points;
        const [last, beforeLast] = [points[points.length - 1], points[points.length - 2]];
        if (!first || !second || !last || !beforeLast) return;
        const end = (point: Vector, outwards: Vector, radius = 0): [Vector, number][] => [
            [add(point, scale(outwards, radius)), 0],
            ...[...ROUNDED_END]
                .reverse()
                .map(([far, wide]): [Vector, number] => [add(point, scale(outwards, radius * far)), radius * wide]),
        ];
        const rings: [Vector, number][] = [
            ...end(first, unit(subtract(first, second)), radii[0]),
            ...points.map((point, i): [Vector, number] => [point, radii[i] ?? 0]),
            ...end(last, unit(subtract(last, beforeLast)), radii[points.length - 1]).reverse(),
        ];
        const rows = rings.length - 1;
        const frames = rings.map(([point], i) => {
            const [before = point] = rings[i - 1] ?? [];
            const [after = point] = rings[i + 1] ?? [];
            return Frame.along(point, subtract(after, before), hint);
        });
        this.grid(
            columns,
            rows,
            (u, v) => {
                const ring = Math.round(v * rows);
                const radius = rings[ring]?.[1] ?? 0;
                const frame = frames[ring] ?? Frame.world;
                return frame.at(Math.sin(u * TURN) * radius, 0, Math.cos(u * TURN) * radius * flatten);
            },
            material,
        );
    }

    /** A bar of even thickness between two points. */
    rod(from: Vector, to: Vector, radius: number, material: Material, columns = 8): void {
        this.tube([from, to], [radius, radius], material, { columns });
    }

    private reserve(vertices: number, triangles: number): void {
        const vertexRoom = (this.vertexCount + vertices) * 3;
        if (vertexRoom > this.points.length) {
            this.points = grow(this.points, vertexRoom);
            this.normals = grow(this.normals, vertexRoom);
            this.places = grow(this.places, vertexRoom);
        }
        const room = this.triangleCount + triangles;
        if (room > this.coatOf.length) {
            this.coatOf = grow(this.coatOf, room);
            this.solidOf = grow(this.solidOf, room);
            this.corners = grow(this.corners, this.coatOf.length * 3);
        }
    }

    private vertex(point: Vector, place: Vector, normal?: Vector): void {
        const at = this.vertexCount++ * 3;
        this.points.set(point, at);
        this.places.set(place, at);
        if (normal) this.normals.set(normal, at);
    }

    private triangle(a: number, b: number, c: number, coat: number): void {
        const at = this.triangleCount++;
        this.corners[at * 3] = a;
        this.corners[at * 3 + 1] = b;
        this.corners[at * 3 + 2] = c;
        this.coatOf[at] = coat;
        this.solidOf[at] = this.solids;
    }

    private coat(material: Material): number {
        const { coats, hiding } = this;
        const found = coats.findIndex(coat => coat.material === material && coat.hides === hiding);
        return found < 0 ? coats.push({ material, hides: hiding }) - 1 : found;
    }

    /** Each normal stands on the lines to the neighbouring points; where a row is one point, it is their mean. */
    private gridNormals(first: number, columns: number, rows: number, open: boolean): void {
        const { points: p, normals: n } = this;
        const width = columns + 1;
        const at = (row: number, column: number): number => (first + row * width + column) * 3;
        const along = (from: number, to: number, axis: number): number => (p[to + axis] ?? 0) - (p[from + axis] ?? 0);
        const put = (to: number, x: number, y: number, z: number): boolean => {
            const size = Math.sqrt(x * x + y * y + z * z);
            const by = size > 1e-6 ? 1 / size : 0;
            n[to] = x * by;
            n[to + 1] = y * by;
            n[to + 2] = z * by;
            return by > 0;
        };
        const pinched: number[] = [];
        for (let row = 0; row <= rows; row++) {
            const [above, below] = [Math.max(0, row - 1), Math.min(rows, row + 1)];
            for (let column = 0; column <= columns; column++) {
                const left = column > 0 ? column - 1 : open ? 0 : columns - 1;
                const right = column < columns ? column + 1 : open ? columns : 1;
                const [a, b, c, d] = [at(row, left), at(row, right), at(above, column), at(below, column)];
                const [ax, ay, az] = [along(a, b, 0), along(a, b, 1), along(a, b, 2)];
                const [bx, by, bz] = [along(c, d, 0), along(c, d, 1), along(c, d, 2)];
                const whole = put(at(row, column), ay * bz - az * by, az * bx - ax * bz, ax * by - ay * bx);
                if (!whole && column === 0 && (row === 0 || row === rows)) pinched.push(row);
            }
        }
        for (const row of pinched) {
            const next = row === 0 ? 1 : rows - 1;
            let [x, y, z] = [0, 0, 0];
            for (let column = 0; column < columns; column++) {
                const from = at(next, column);
                x += n[from] ?? 0;
                y += n[from + 1] ?? 0;
                z += n[from + 2] ?? 0;
            }
            for (let column = 0; column <= columns; column++) put(at(row, column), x, y, z);
        }
    }
}

/** The same numbers with room for more. */
function grow<T extends Float32Array | Uint32Array | Uint16Array>(from: T, room: number): T {
    const Kind = from.constructor as new (length: number) => T;
    const larger = new Kind(Math.max(room, from.length * 2));
    larger.set(from);
    return larger;
}
