import { webAddress } from './host';
import { log } from './log';

/** A web page over the canvas. The place is in the page's points; multiply stage units by `stage.scale`. */
export class WebView {
    x = 0;
    y = 0;
    width = 0;
    height = 0;
    private frame: HTMLIFrameElement | null = null;

    constructor(private readonly address: string) {}

    /** Opens the page, or moves it to its new place. */
    show(): void {
        const url = webAddress(this.address);
        if (!url) {
            log.warn('Refused to show an address that is no web page');
            return;
        }
        if (!this.frame) {
            this.frame = document.createElement('iframe');
            this.frame.src = url;
            document.body.appendChild(this.frame);
        }
        const [x, y, width, height] = [this.x, this.y, this.width, this.height].map(Math.round);
        this.frame.style.cssText = `position:fixed;z-index:500;border:0;background:#fff;left:${x}px;top:${y}px;width:${width}px;height:${height}px`;
    }

    destroy(): void {
        this.frame?.remove();
        this.frame = null;
    }
}
