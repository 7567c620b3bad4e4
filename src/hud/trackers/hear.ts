import type { ModelBase } from '#net/messages/ModelBase';
import type { UIBase } from '#ui/UIBase';

/** Tells a view, as long as it is shown, of a message that no data model keeps. */
export function hear(view: UIBase, model: ModelBase, message: number, taker: (data: unknown) => void): void {
    const observer = { update: (id: number, data?: unknown) => void (id === message && taker(data)) };
    model.addObserver(observer);
    view.hold(() => model.removeObserver(observer));
}
