using System.Globalization;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Desktop;

/// <summary>The sound system of Linux, which tells every player at length that it found no loudspeaker.</summary>
internal static unsafe class SystemSound
{
    public static void Hush()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out var library) &&
            NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&Ignore);
    }

    /// <summary>
    /// Each time that the library finds no sound server, it leaves a file of it open. Only for when it has found none: else the files are in use.
    /// </summary>
    public static void CloseLeftFiles()
    {
        if (!OperatingSystem.IsLinux())
            return;
        foreach (var file in new DirectoryInfo("/proc/self/fd").EnumerateFiles())
        {
            if (file.LinkTarget?.StartsWith("/memfd:pulseaudio", StringComparison.Ordinal) == true)
                new SafeFileHandle(int.Parse(file.Name, CultureInfo.InvariantCulture), ownsHandle: true).Dispose();
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore()
    {
    }
}
