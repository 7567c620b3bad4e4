/** Skin -> its parts; written by the skin compiler. */
// biome-ignore lint/suspicious/noEmptyInterface: the compiled skins join it
export interface SkinParts {}
type SkinName = keyof SkinParts;

/** A class whose children come from a skin. */
type Wearer = abstract new (...args: never[]) => { createChildren(): void };

/** The class with further members in its instances. */
type Having<B extends Wearer, P> = { [K in keyof B]: B[K] } & (abstract new (
    ...args: ConstructorParameters<B>
) => InstanceType<B> & P);

declare const NEEDS: unique symbol;
type Needed<B> = B extends abstract new (...args: never[]) => { readonly [NEEDS]?: infer P } ? P : unknown;
type Lacking<B, P> = {
    [N in keyof Needed<B>]: N extends keyof P ? (P[N] extends Needed<B>[N] ? never : N) : N;
}[keyof Needed<B>];
type Clashing<B extends Wearer, P> = Exclude<keyof InstanceType<B> & keyof P, keyof Needed<B>>;
type Fits<B extends Wearer, S extends SkinName> = [Lacking<B, SkinParts[S]>] extends [never]
    ? [Clashing<B, SkinParts[S]>] extends [never]
        ? S
        : { 'the class has members of these names': Clashing<B, SkinParts[S]> }
    : { 'the skin lacks': Lacking<B, SkinParts[S]> };

/** For bases that others extend: says which parts the skin of every subclass must have. */
export const needs =
    <P>() =>
    <B extends Wearer>(base: B): Having<B, P & { readonly [NEEDS]?: P }> =>
        base as unknown as Having<B, P & { readonly [NEEDS]?: P }>;

/** The base of a final class: it wears this skin, whose parts are its members. */
export function skinned<B extends Wearer, S extends SkinName>(base: B, skin: S & Fits<B, S>): Having<B, SkinParts[S]>;
export function skinned(base: Wearer, skin: string): unknown {
    abstract class Skinned extends (base as unknown as abstract new () => object) {
        static readonly skin: string = skin;
    }
    return Skinned;
}
