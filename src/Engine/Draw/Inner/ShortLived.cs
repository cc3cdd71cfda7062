using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Memory for pictures that are soon given back. Linux's C library would keep most of it: what lives on lies between hundreds of them. So
/// each one gets its own from the system, as other systems do by themselves.
/// </summary>
static class ShortLived
{
    const int ReadAndWrite = 3, PrivateAndEmpty = 0x22;

    public static SKBitmap Bitmap(SKImageInfo info)
    {
        if (!OperatingSystem.IsLinux()) return new SKBitmap(info);
        nint size = info.BytesSize, pixels = mmap(0, size, ReadAndWrite, PrivateAndEmpty, -1, 0);
        if (pixels == -1) return new SKBitmap(info);
        SKBitmap bitmap = new();
        bitmap.InstallPixels(info, pixels, info.RowBytes, (freed, context) => _ = munmap(freed, size));
        return bitmap;
    }

    [DllImport("libc")] static extern nint mmap(nint wanted, nint size, int access, int kind, int file, nint offset);
    [DllImport("libc")] static extern int munmap(nint pixels, nint size);
}
