import type { Image } from '#kit/Image';

/** Fills a place with a picture without bending it: what sticks out on two sides is not seen. */
export function cover(image: Image, width: number, height: number): void {
    const { width: w, height: h } = image.texture;
    const scale = Math.max(width / w, height / h);
    Object.assign(image, { width: w * scale, height: h * scale, horizontalCenter: 0, verticalCenter: 0 });
}
