using ClientCore;
using Engine;
using static Game.GuideDef;
using static Game.GuideDef.EGuideTriggerType;

namespace Game;

/// <summary>
/// Runs the guides of the table: something happens that a group of nodes waits for, and its nodes are shown one after
/// the other. It also finds and lifts the buttons that all tutorials point at.
/// </summary>
public sealed partial class GuideManager
{
    /// <summary>What comes with this number makes everything before it unimportant.</summary>
    private const int FreshStart = 20101;

    /// <summary>Seconds after which a player who gets no further may do without a guide.</summary>
    private const double Patience = 11;

    private readonly Runtime runtime = Runtime.Current;
    private readonly Queue<STriggerWait> mTriggerWaitQueue = new();
    private ILookup<int, SGuideNodeConfig> mInfoDict = Array.Empty<SGuideNodeConfig>().ToLookup(static row => row.GroupID);
    private double CreateGuideTime;

    public GuideManager()
    {
        GameUpdate.Instance.Frames.Add(FrameTurn.Tutorial, DoUpdate);
        GameUpdate.Instance.SignedOut += ClearDataOnLogout;
        GameUpdate.Instance.LevelTold += level => Trigger(EGT_LEVEL_UP, level, "");
    }

    public static GuideManager Instance => Runtime.Current.Single<GuideManager>();

    /// <summary>From the sign-in screen on until the player signs out.</summary>
    public bool IsInit { get; private set; }

    /// <summary>The server wants no guides in this run.</summary>
    public bool IsCloseGuide { get; private set; }

    /// <summary>The node whose turn it is.</summary>
    public GuideBase? currentGuide { get; private set; }

    private static GuideData Data => GuideData.Instance;

    /// <summary>Makes the rows known; once they are, others change nothing.</summary>
    public void LoadGuideConfig(string txt)
    {
        if (mInfoDict.Count > 0)
            return;
        var table = new TabFile(txt);
        mInfoDict = Enumerable.Range(0, table.RowNum).Select(row => SGuideNodeConfig.Read(table, row)).ToLookup(static row => row.GroupID);
    }

    public void InitManager()
    {
        if (IsInit)
            return;
        IsInit = true;
        UIManager.Instance.OpenUIAsync("GuideUI");
    }

    public void Trigger(EGuideTriggerType triggerType, int nParam, string strParam)
    {
        if (IsCloseGuide)
            return;
        if (nParam == FreshStart)
            mTriggerWaitQueue.Clear();
        mTriggerWaitQueue.Enqueue(new STriggerWait(triggerType, nParam, strParam));
    }

    /// <summary>Completes the node whose turn it is, if that is what it waits for.</summary>
    public bool TryCompleteGuide(string specificStr) =>
        !IsCloseGuide && currentGuide is { } guide && guide.CanCompelteGuide(specificStr) && Complete(guide);

    /// <inheritdoc cref="TryCompleteGuide(string)"/>
    public bool TryCompleteGuide(EGuideCompleteType cType) => currentGuide is { } guide && guide.CanCompelteGuide(cType) && Complete(guide);

    /// <summary>Ends the guide that runs with its whole group.</summary>
    public void SkipGuide()
    {
        if (currentGuide is not { } guide)
            return;
        guide.OnCompleteGuide();
        mTriggerWaitQueue.Clear();
        EndGuideGroup(guide);
    }

    /// <summary>True once the player has left the first level.</summary>
    public bool IsCompleteBaseGuide(int playerLevel) => playerLevel > 1;

    public bool IsGuideMaybeStuck() => currentGuide is { CanSkip: true, IsNoMask: false } && runtime.Clock.Time - CreateGuideTime > Patience;

    private static bool Complete(GuideBase guide)
    {
        guide.OnCompleteGuide();
        return true;
    }

    private static bool CanBegin(SGuideNodeConfig first) =>
        !Data.IsComplete(first.GroupID)
        && (first.FrontGroupID[0] < 1 || first.FrontGroupID.Any(Data.IsComplete))
        && (Global.player is not { } player || first.NewOpenSystem.Length == 0 || SystemsOnOff.Instance.CheckNewSystemOpen(player.Level, first.NewOpenSystem))
        && (first.MutexGroupID < 1 || !Data.IsComplete(first.MutexGroupID));

    /// <summary>Looks at one thing that happened, and shows what follows from it.</summary>
    private void DoUpdate()
    {
        if (!IsInit)
            return;
        if (currentGuide is null or { RunState: EGuideState.EGS_END } && mTriggerWaitQueue.TryDequeue(out var trigger))
            Handle(trigger);
        if (currentGuide is { RunState: EGuideState.EGS_READY } guide)
            guide.DoGuide();
        if (IsGuideMaybeStuck())
            GuideUI.Instance?.OfferSkip(SkipGuide);
    }

    private void Handle(STriggerWait trigger)
    {
        if (currentGuide is { } guide)
        {
            var group = mInfoDict[guide.GruopID].ToList();
            var next = group.Skip(group.FindIndex(row => row.ID == guide.ID) + 1).FirstOrDefault(trigger.Starts);
            if (next is not null)
                CreateGuide(next);
            else if (group[^1].ID == Data.StepID)
                EndGuideGroup(guide);
        }
        else if (mInfoDict.Select(static group => group.First()).FirstOrDefault(first => CanBegin(first) && trigger.Starts(first)) is { } first)
        {
            Data.StepID = 0;
            CreateGuide(first);
        }
    }

    private void CreateGuide(SGuideNodeConfig row)
    {
        currentGuide = GuideBase.Make(row);
        CreateGuideTime = runtime.Clock.Time;
        if (currentGuide is null)
            Log.Error("error guide type");
    }

    private void EndGuideGroup(GuideBase guide)
    {
        Data.AddCompleteGroup(guide.GruopID);
        currentGuide = null;
        GuideUI.Instance?.ClearAll();
    }

    /// <summary>What the next player meets is their own.</summary>
    private void ClearDataOnLogout()
    {
        GuideUI.Instance?.ClearAll();
        UIManager.Instance.CloseUI("GuideUI");
        OnOffline();
        IsInit = false;
    }
}
