/** Web views of 2020 lack it, and the compiler lets it pass because Node has it. */
for (const { prototype } of [Array, String]) {
    if ('at' in prototype) continue;
    Object.defineProperty(prototype, 'at', {
        configurable: true,
        value(this: ArrayLike<unknown>, index = 0) {
            return this[index < 0 ? this.length + index : index];
        },
    });
}
