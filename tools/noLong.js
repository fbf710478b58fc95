// The protocol library looks for the package "long", to offer 64-bit numbers as objects of their own. We read and write
// plain ones, and that package is WebAssembly, which the page's policy forbids: builds have this in its place.
export {};
