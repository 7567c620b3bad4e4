import { Store } from '../window/Store';

/** The store for sponsors; opened with its number. */
export class ZanZhuStore extends Store {}
