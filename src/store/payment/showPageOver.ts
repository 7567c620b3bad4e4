import type { Control } from '#kit/Control';
import { frame } from '#platform/frame';
import { stage } from '#platform/stage';
import { WebView } from '#platform/web-view';

/** Shows a web page over the middle of a part of a window, wherever that is moved. Answers the function that closes it. */
export function showPageOver(address: string, area: Control, size?: readonly [number, number]): () => void {
    const page = new WebView(address);
    let shownAt = '';
    const stop = frame.add('layout', () => {
        const place = placeOver(area, size ?? [area.width, area.height]);
        const at = Object.values(place).join();
        if (at === shownAt) return;
        shownAt = at;
        Object.assign(page, place).show();
    });
    return () => {
        stop();
        page.destroy();
    };
}

/** In the page's points. Windows grow when they open: only where they will stand counts. */
function placeOver(area: Control, [width, height]: readonly [number, number]) {
    let [x, y] = [(area.width - width) / 2, (area.height - height) / 2];
    for (let control: Control | null = area; control; control = control.parent) [x, y] = [x + control.x, y + control.y];
    const { scale } = stage;
    return { ...stage.toPage({ x, y }), width: width * scale, height: height * scale };
}
