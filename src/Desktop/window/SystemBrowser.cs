using System.ComponentModel;
using System.Diagnostics;
using Engine;

namespace Desktop;

/// <summary>Hands pages to the browser that the player uses.</summary>
internal sealed class SystemBrowser : Browser
{
    protected override bool Show(Uri page)
    {
        // The address is a single argument, never a part of a command line.
        var start = OperatingSystem.IsWindows() ? new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true }
            : new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [page.AbsoluteUri]);
        try
        {
            Process.Start(start)?.Dispose();
            return true;
        }
        catch (Win32Exception e)
        {
            Log.Warning($"No browser could be started for {page}: {e.Message}");
            return false;
        }
    }
}
