export interface Point {
    x: number;
    y: number;
}

/** `count` points all around a circle, counter-clockwise from an angle in degrees; 0 is right, 90 below the centre. */
export const getCircularPoint = (radius: number, count: number, start: number, x: number, y: number): Point[] =>
    Array.from({ length: count }, (_, at) => {
        const angle = ((start - (360 / count) * at) * Math.PI) / 180;
        return { x: x + radius * Math.cos(angle), y: y + radius * Math.sin(angle) };
    });
