using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>How the libraries that aren't managed keep memory.</summary>
internal static partial class Heap
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int MostArenas = -8;

    private const int PicturesBetweenTidyings = 120;

    private static bool isUsual;
    private static int pictures;

    /// <summary>
    /// The usual allocator of Linux keeps a store for every thread and hardly gives back what was large. Pictures are
    /// unpacked on many threads, so that comes to a hundred megabytes that nobody uses. It must be told before there are
    /// such threads.
    /// </summary>
    public static void KeepSmall()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            SetOption(MostArenas, 2);
            SetOption(MapThreshold, 256 << 10);

            // A software renderer takes and leaves some twenty megabytes with every picture. Giving them back each time
            // would cost as much as the picture.
            SetOption(TrimThreshold, 32 << 20);
            isUsual = true;
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            // Other allocators have no such options, and no such need.
        }
    }

    /// <summary>Gives back what lies free between what is in use, now and then. Called with every picture.</summary>
    public static void Tidy()
    {
        if (isUsual && ++pictures % PicturesBetweenTidyings == 0)
            Trim(0);
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);
}
