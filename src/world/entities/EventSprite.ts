/*
 * Shows one picture, made by the first title and reused by later ones, which only move it and
 * change its source.
 */
import { ResKind, ResUrl } from '#core/ResUrl';
import { Container } from '#platform/display';
import { PictureSprite } from '../plates/PictureSprite';

/** The picture of an event on the map. */
export class EventSprite extends Container {
    img_title: PictureSprite | null = null;

    setTitle(image: string, x: number, y: number): void {
        this.img_title ??= this.addChild(new PictureSprite());
        this.img_title.position.set(x, y);
        this.img_title.source = ResUrl.url(image, ResKind.event);
    }

    die(): void {
        this.removeFromParent();
        this.img_title?.destroy();
        // Cleared so that a later `setTitle` makes a new picture instead of reusing a destroyed
        // one.
        this.img_title = null;
    }
}
