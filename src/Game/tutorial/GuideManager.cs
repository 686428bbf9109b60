using Engine;

namespace Game;

/// <summary>Starts tutorials when something happens that they wait for.</summary>
public sealed class GuideManager
{
    /// <summary>Raised for everything that a tutorial may wait for, while tutorials are on.</summary>
    public event Action<GuideDef.EGuideTriggerType, int, string>? Triggered;

    public static GuideManager Instance => Runtime.Current.Single<GuideManager>();

    /// <summary>What shows the player the way; none while no tutorial is open.</summary>
    public IGuideUI? mGuideUI { get; set; }

    /// <summary>True once the player has left the first level.</summary>
    public bool IsCompleteBaseGuide(int playerLevel) => playerLevel > 1;

    /// <summary>Ends the lesson that is shown.</summary>
    public void SkipGuide() => mGuideUI?.ClearAll();

    public void Trigger(GuideDef.EGuideTriggerType triggerType, int nParam, string strParam)
    {
        if (Global.OpenGuide)
            Triggered?.Invoke(triggerType, nParam, strParam);
    }
}
