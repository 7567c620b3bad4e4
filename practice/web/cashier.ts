/** The game server, as far as the operator's web service speaks with it. */
export interface Cashier {
    /** In yuan; undefined: there is no such order. */
    priceOf(orderId: string): number | undefined;
    paid(orderId: string): boolean;
}

/** Windows of the client that show a page to pay on, and how the first of them is to show it. */
const [CODE_WINDOW, PAGE_WINDOW] = [1, 2];
const AS_PAGE = 3;

/** An order comes from the game's page: it counts as paid at once, unless a page to pay on was asked for. */
export function takeOrder(payments: Cashier, origin: string, query: URLSearchParams): object {
    const order = query.get('order') ?? '';
    const type = Number(query.get('page'));
    if (payments.priceOf(order) === undefined) return {};
    const url = `${origin}/cashier?order=${encodeURIComponent(order)}`;
    if (type === CODE_WINDOW) return { type, url, qrCodeType: AS_PAGE };
    if (type === PAGE_WINDOW) return { type, url };
    payments.paid(order);
    return {};
}

/** The page on which an order is paid. Only the number of an order that is known comes back in it. */
export function cashierPage(payments: Cashier, query: URLSearchParams): string {
    const order = query.get('order') ?? '';
    const price = payments.priceOf(order);
    const button = `<button name="order" value="${order}">确认支付</button><input type="hidden" name="paid" value="1">`;
    let text = '订单不存在';
    if (price !== undefined) text = `<p>应付 <b>￥${price}</b></p><form>${button}</form>`;
    if (price !== undefined && query.has('paid')) text = payments.paid(order) ? '支付成功' : '请先进入游戏';
    return `<!doctype html><meta charset="utf-8"><title>收银台</title>
<style>body{font:20px sans-serif;text-align:center}button{font:inherit;padding:8px 28px}</style>
<h3>练习世界收银台</h3><div>${text}</div><p><small>不会收取任何费用</small></p>`;
}
