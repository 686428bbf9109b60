/*
 * Starts attribution and crash reporting, then leads to the Splash scene: at once when not on
 * Android, otherwise only after a poll has found the expansion file in the store's folder.
 */
using Engine;

namespace Game;

/// <summary>Sees to it that the expansion file is there before the game begins.</summary>
public sealed class OBBDownloader : Component
{
    protected override void OnCreate()
    {
        Global.startupAttribution();
        Global.startupCrashReporter();
    }

    protected override void OnStart()
    {
        var files = Runtime.Single<ExpansionFiles>();
        if (!files.RunsOnAndroid)
        {
            Finish();
            return;
        }

        if (files.Folder is not { } folder)
        {
            Log.Error("The store names no folder for the expansion file, so the game cannot begin.");
            return;
        }

        if (string.IsNullOrEmpty(files.FindMain(folder)))
            files.Fetch();
        Run(Waiting());
    }

    private IEnumerator<Wait?> Waiting()
    {
        var files = Runtime.Single<ExpansionFiles>();
        // Folder and file are looked up anew after each pause, so even a file that is already
        // there costs half a second.
        do
            yield return Wait.Seconds(0.5);
        while (files.Folder is not { } folder || string.IsNullOrEmpty(files.FindMain(folder)));
        Finish();
    }

    private static void Finish() => Launch.Go("Splash");
}
