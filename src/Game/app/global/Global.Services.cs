/*
 * Starts the attribution service and the crash reporter with keys from ServiceKeys; a flag for
 * each, kept for the run, makes later calls return at once.
 */
using Engine;

namespace Game;

public static partial class Global
{
    /// <summary>Starts the attribution service, once a run.</summary>
    public static void startupAttribution()
    {
        if (afInitialized)
            return;
        var keys = Runtime.Current.Single<ServiceKeys>();
        Runtime.Current.Single<Attribution>().Start(keys.AttributionDeveloper, keys.AttributionApplication);
        // Set only after Start returns, so a call that throws can be repeated.
        afInitialized = true;
    }

    /// <summary>Starts the crash reporter, once a run.</summary>
    public static void startupCrashReporter()
    {
        if (crashReporterInitialized)
            return;
        Runtime.Current.Single<CrashReporter>().Start(Runtime.Current.Single<ServiceKeys>().CrashReporterApplication);
        crashReporterInitialized = true;
    }
}
