using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

// Somebody talks, letter by letter.
public partial class GuideUI
{
    /// <summary>Tamsin, who leads new players on and is on no card with that portrait.</summary>
    internal const int Shopkeeper = 2074;

    /// <summary>Whose name stands above what they say.</summary>
    private static readonly HashSet<int> namedTalkers = [1021, 1024, 1061, 1065, 1074, Shopkeeper];

    /// <summary>Who stands to the right.</summary>
    private static readonly HashSet<int> talkersToTheRight = [1065, 1074];

    public SceneObject mTalkPanel = null!;

    /// <summary>To the left, to the right.</summary>
    public Image[] headImage = null!;
    public SceneObject mNamePlate = null!;
    public Label talkerName = null!;
    public Label mTalkText = null!;
    public SceneObject mNoticeArrow = null!;

    private readonly Queue<string> talkContentQueue = new();
    private PGuideDialogOver? OnDialogOver;
    private bool showWholeConversation = true;
    private double readFrom;

    /// <summary>Lets somebody talk, one line after the other.</summary>
    /// <param name="headID">The number of the talker's portrait.</param>
    /// <param name="callback">Called by every press after the last line, until it is forgotten.</param>
    public void PlayTalk(int headID, string[] talkContent, PGuideDialogOver? callback)
    {
        UIManager.Instance.HideFightUIInfo();
        if (!mTalkPanel.IsActive)
            readFrom = StoryDialogUI.ReadFrom;
        ClearForNextStepGuide();
        OnDialogOver = callback;
        foreach (var line in talkContent.Where(static line => line.Length > 0))
            talkContentQueue.Enqueue(said = line);
        ShowTalker(headID, talkersToTheRight.Contains(headID) ? 1 : 0);
        mNamePlate.SetActive(namedTalkers.Contains(headID));
        mClickPanel.SetActive(true);
        mTalkPanel.SetActive(true);
        GoOn();
    }

    public void ClearCallback() => OnDialogOver = null;

    /// <summary>The player wants to read the whole line or, with that before them, what comes next.</summary>
    public void OnClickMask()
    {
        if (Clock.RealTime < readFrom)
            return;
        if (!showWholeConversation)
            showWholeConversation = true;
        else if (talkContentQueue.Count > 0)
            GoOn();
        else if (OnDialogOver is { } callback)
            callback();
        else
            GuideManager.Instance.TryCompleteGuide(GuideDef.EGuideCompleteType.EGCT_CLICK_ANYWHERE);
    }

    /// <param name="side">0 for the left, 1 for the right.</param>
    internal void ShowTalker(int headID, int side)
    {
        var portrait = headID.ToString(CultureInfo.InvariantCulture);
        for (var i = 0; i < headImage.Length; i++)
        {
            headImage[i].OverridePicture = i == side ? Global.loadHalfBodySprite(portrait) : null;
            headImage[i].SetActive(headImage[i].OverridePicture is not null);
        }

        headImage[side].SetNativeSize();
        talkerName.Text = headID == Shopkeeper ? "Tamsin" : CardTemplateSet.Instance.Cards.Values.FirstOrDefault(hero => hero.HeadUrl == portrait)?.Name ?? "";
    }

    private void GoOn()
    {
        StopRoutines();
        mNoticeArrow.SetActive(false);
        Run(TypeConversation(talkContentQueue.TryDequeue(out var line) ? line : ""));
    }

    private IEnumerator<Wait?> TypeConversation(string line)
    {
        showWholeConversation = false;
        for (var letters = 1; !showWholeConversation; letters++)
        {
            // Colours come with their first letter.
            if (StoryDialogUI.Typed(line, letters).EndsWith("></color>", StringComparison.Ordinal))
                letters++;
            mTalkText.Text = StoryDialogUI.Typed(line, letters);
            yield return null;
            showWholeConversation |= mTalkText.Text.Length == line.Length;
        }

        mTalkText.Text = line;
        mNoticeArrow.SetActive(true);
    }
}
