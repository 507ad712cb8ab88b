namespace Mirel.Engine;

// The other part is compiled into the server as well, which paints but has no engine.
public static partial class NativeHeap;
