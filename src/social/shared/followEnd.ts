import type { Scroller } from '#kit/lists/Scroller';
import type { UIBase } from '#ui/UIBase';

/** Keeps the end of a log in view as it grows; whoever has scrolled back reads on. */
export function followEnd(view: UIBase, scroller: Scroller): void {
    let end = 0;
    const follow = (): void => {
        const wasThere = scroller.scrollY >= end;
        end = scroller.endY;
        if (wasThere) scroller.scrollTo({ y: end });
    };
    view.hold(scroller.onLayout(follow));
}
