namespace Tests.Common;

/// <summary>What code allocates that runs in every frame or step.</summary>
static class Allocated
{
    /// <summary>
    /// Bytes that the action allocates on this thread. When it seems to allocate, it runs again, three times at most, and the least counts:
    /// a garbage collection in its middle adds up to 8 KB.
    /// </summary>
    public static long By(Action action)
    {
        long least = long.MaxValue;
        for (int run = 0; run < 3 && least > 0; run++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            action();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
