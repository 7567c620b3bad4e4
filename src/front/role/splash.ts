/*
 * Fades a picture in and out while `main` is hidden, then shows `main`; a picture that fails to
 * load leads to the same end.
 */
import { isShown, qufu } from '#front/qufu';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import { removeTweens, tween } from '#platform/tween';

const FADE = 1500;

/** Shows the operator's picture before `main`, where the server list asks for one. */
export function showSplash(picture: Image, main: Group): void {
    const { cdn_url, image } = qufu.splash_show;
    main.visible = !isShown(qufu.splash_show);
    if (main.visible) return;
    // Otherwise the fades could go on changing a disposed picture.
    picture.onDispose(() => removeTweens(picture));
    picture.onLoaded(loaded => {
        if (loaded) tween<Image>(picture).to({ alpha: 1 }, FADE).to({ alpha: 0 }, FADE).call(end);
        else end();
    });
    const end = (): void => {
        picture.visible = false;
        main.visible = true;
    };
    picture.alpha = 0;
    picture.visible = true;
    // Set last, so that the handler and `end` are ready when loading reports.
    picture.source = cdn_url && image ? cdn_url + image : 'bg_healthy_play_advice_1_png';
}
