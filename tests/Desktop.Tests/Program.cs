namespace Desktop.Tests;

/// <summary>Tests that draw run as a program of their own: a window opens on the screen that its program began with.</summary>
internal static class Program
{
    public const string File = "Desktop.Tests.dll";

    public static void Main(string[] args)
    {
        if (args is [nameof(StillWindowsTests)])
            StillWindowsTests.Draw();
        else if (args is [nameof(PageGroundTests)])
            PageGroundTests.Draw();
        else if (args is [nameof(SharpTextTests)])
            SharpTextTests.Draw();
        else
            StillPictureTests.Draw();
    }
}
