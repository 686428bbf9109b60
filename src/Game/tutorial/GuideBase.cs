using static Game.GuideDef;

namespace Game;

/// <summary>A node of a guide while it is its turn. What it shows is up to its kind.</summary>
public abstract class GuideBase(SGuideNodeConfig config)
{
    protected SGuideNodeConfig mConfig { get; } = config;

    public int ID => mConfig.ID;

    public int GruopID => mConfig.GroupID;

    public EGuideState RunState { get; private set; }

    public string SpecialCompleteStr => mConfig.SpecificCompleteStr;

    /// <summary>What begins it; a node without a number is only ever begun by name.</summary>
    public EGuideTriggerType TriggerType => ID >= 1 ? mConfig.TriggerType : EGuideTriggerType.EGT_APPOINT;

    public bool CanSkip => mConfig.CanSkip;

    public bool IsNoMask => mConfig.IsNoMask;

    /// <summary>Makes the node of a row; none where nothing can show it.</summary>
    public static GuideBase? Make(SGuideNodeConfig row) => row.GuideShowType switch
    {
        EGuideTypeShow.EGTS_TALK => new GuideTalk(row),
        EGuideTypeShow.EGTS_LIGHT_BUTTON => new GuideLightButton(row),
        EGuideTypeShow.EGTS_WAIT_SPECIFIC_STRING => new GuideSpecificStringWait(row),
        EGuideTypeShow.EGTS_LIGHT_SCENE_OBJECT => new GuideLightSceneObjct(row),
        _ => null,
    };

    /// <returns>False when there is nothing to show it on.</returns>
    public bool DoGuide()
    {
        RunState = EGuideState.EGS_RUN;
        if (GuideUI.Instance is not { } screen)
            return false;
        Show(screen);
        return true;
    }

    /// <summary>The player has done it: the next node of the group may follow at once.</summary>
    public virtual void OnCompleteGuide()
    {
        RunState = EGuideState.EGS_END;
        GuideData.Instance.StepID = ID;
        GuideManager.Instance.Trigger(EGuideTriggerType.EGT_AUTO_TRIGGER, 0, "");
    }

    public virtual bool CanCompelteGuide(EGuideCompleteType cType) => false;

    public bool CanCompelteGuide(string specificStr) => specificStr == SpecialCompleteStr;

    protected abstract void Show(GuideUI screen);
}
