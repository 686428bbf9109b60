using ClientCore;
using static Game.GuideDef;

namespace Game;

// What nothing in the game calls. Patch scripts and servers drive guides by it.
public sealed partial class GuideManager
{
    /// <summary>The groups that darken the screen in all of their nodes.</summary>
    private IEnumerable<int> mMaskGuideList =>
        mInfoDict.Where(static group => !group.Any(static row => row.IsNoMask)).Select(static group => group.Key);

    /// <summary>Ends all guides for the rest of the run.</summary>
    public void CloseGuideOnServerCmd()
    {
        IsCloseGuide = true;
        SkipGuide();
    }

    /// <summary>Triggers with the first node of a group.</summary>
    public void TriggerGroupFirst(EGuideTriggerType triggerType, int groupID, string strParam)
    {
        if (mInfoDict[groupID].FirstOrDefault() is { } first)
            Trigger(triggerType, first.ID, strParam);
    }

    /// <summary>Forgets what runs and what waits.</summary>
    public void OnOffline()
    {
        mTriggerWaitQueue.Clear();
        currentGuide = null;
    }

    public void ClearData() => Data.ClearData();

    public string GetCurrentSpecialCompleteStr() => currentGuide?.SpecialCompleteStr ?? "";

    public int GetCurrentGroupID() => currentGuide?.GruopID ?? -1;

    public void SkipOnStepGuide() => currentGuide?.OnCompleteGuide();

    public void JumpAllMaskGuide()
    {
        foreach (var group in mMaskGuideList)
            Data.AddCompleteGroup(group);
    }

    /// <summary>Whoever has heroes needs no guide to the first ones.</summary>
    public void CheckCardID(List<Card> mycards)
    {
        if (mycards.Count > 0)
            Data.AddCompleteGroup(2);
        if (mycards.Count > 1)
            Data.AddCompleteGroup(3);
    }
}
