import { webAddress } from './host';
import { log } from './log';

/** A web page over the canvas. The place is in the page's points; multiply stage units by `stage.scale`. */
export class WebView {
    private static readonly open = new Set<WebView>();
    private static isHidden = false;

    /** They lie over all that the canvas shows, so they give way while it asks something. */
    static hideAll(isHidden: boolean): void {
        WebView.isHidden = isHidden;
        for (const page of WebView.open) page.show();
    }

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
            WebView.open.add(this);
        }
        const [x, y, width, height] = [this.x, this.y, this.width, this.height].map(Math.round);
        const visibility = WebView.isHidden ? 'hidden' : 'visible';
        this.frame.style.cssText = `position:fixed;z-index:500;border:0;background:#fff;left:${x}px;top:${y}px;width:${width}px;height:${height}px;visibility:${visibility}`;
    }

    destroy(): void {
        WebView.open.delete(this);
        this.frame?.remove();
        this.frame = null;
    }
}
