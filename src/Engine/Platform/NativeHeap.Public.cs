namespace Mirel.Engine;

// The rest is compiled into the server as well, which paints but has no engine.
public static partial class NativeHeap;
