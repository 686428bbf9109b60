using Engine;

namespace Game;

/// <summary>The game's only way to the program around it: channel, store, sharing and the device.</summary>
public sealed class NtModule : Component
{
    public static NtModule? Instance => Runtime.Current.Single<Here>().Module.OrNone();

    protected override void OnCreate() => Runtime.Single<Here>().Module = this;

    private sealed class Here
    {
        public NtModule? Module;
    }
}
