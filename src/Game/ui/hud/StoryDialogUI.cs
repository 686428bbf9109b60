using System.Text.RegularExpressions;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Tells a story sentence by sentence, in front of a battle that waits for it or of a picture.</summary>
public sealed partial class StoryDialogUI : UGUI_UIBase
{
    private const double TypingPace = 0.02;

    /// <summary>Seconds a letter for those who read slowly.</summary>
    internal const double ReadingPace = 0.09;

    /// <summary>Seconds to look up and see who talks.</summary>
    private const double LookingUp = 2;

    /// <summary>Seconds in which the last presses of a fight may still come.</summary>
    private const double Calm = 0.6;

    private const string ClosingTag = "</color>";

    private Image mBackground = null!;
    private Image mBackgroundBg = null!;
    private Image[] headImage = null!;
    private SceneObject frameScale = null!;
    private Label nameText = null!;
    private Label charactarConversation = null!;
    private SceneObject mNoticeArrow = null!;
    private SceneObject mCenterContent = null!;
    private Label mCenterContentText = null!;
    private SceneObject mSkipButton = null!;

    private List<OneDialogue> mCurDialogues = [];
    private int mCurDialogueIndex;
    private bool showWholeConversation;
    private double mAutoPassedTime = -1;
    private double readFrom;

    /// <summary>When somebody who begins to talk now takes the first press: what was meant for an enemy turns no page.</summary>
    internal static double ReadFrom => Battle.Current is null ? 0 : Runtime.Current.Clock.RealTime + Calm;

    public override void OpenWindow()
    {
        base.OpenWindow();
        if (Battle.Current is { } battle)
            WhileOpen.Add(battle.Pause(this, stopsBlows: false));
        Begin();
    }

    public override void ActiveWhenOpen() => Begin();

    public override void CloseWindow()
    {
        isBgAlpha = true;
        Global.EndDungeonAnimationID = -1;
        mBackground.Color = mBackgroundBg.Color = Color.White with { A = 0 };
        base.CloseWindow();

        var callback = mCallback;
        mCallback = null;
        callback?.Invoke();
        Battle.Current?.mCallBackToHero?.Invoke();
    }

    /// <summary>Plays the sentences of a story.</summary>
    public void LoadConfig(int storyID)
    {
        if (!mDialogues.TryGetValue(storyID, out var story))
        {
            var table = new TabFile(Global.getSettingsData($"story_{storyID}"));
            mDialogues[storyID] = story = [.. Enumerable.Range(0, table.RowNum).Select(row => OneDialogue.Read(table, row))];
        }

        OnStoryLoaded(story);
    }

    /// <summary>The player wants to read the whole sentence or, with that before them, the next one.</summary>
    public void onClickMask()
    {
        if (Clock.RealTime < readFrom)
            return;
        if (showWholeConversation)
            GoOn();
        else
            showWholeConversation = true;
    }

    protected override void OnStep()
    {
        if (mAutoPassedTime > 0 && Clock.Time > mAutoPassedTime)
            GoOn();
    }

    /// <summary>A sentence of which so many steps were typed. A pair of colour tags comes at once, with its words between them.</summary>
    public static string Typed(string conversation, int steps)
    {
        var typed = 0;
        foreach (Match span in ColorSpan.Matches(conversation))
        {
            var before = span.Index - typed;
            if (steps <= before)
                break;
            var words = span.Groups["words"];
            steps -= before + 1;
            if (steps < words.Length)
                return conversation[..(words.Index + steps)] + ClosingTag;
            steps -= words.Length;
            typed = span.Index + span.Length;
        }

        return conversation[..Math.Min(conversation.Length, typed + steps)];
    }

    [GeneratedRegex("<color=#[0-9a-f]{6}>(?<words>.*?)</color>", RegexOptions.IgnoreCase | RegexOptions.Singleline)]
    private static partial Regex ColorSpan { get; }

    private void Begin()
    {
        readFrom = ReadFrom;
        InitDialog();
        mCenterContent.SetActive(false);
        mCenterContentText.Text = "";
        LoadConfig(mStoryID);
    }

    private void InitDialog()
    {
        frameScale.SetActive(false);
        nameText.Text = charactarConversation.Text = "";
        mNoticeArrow.SetActive(false);
        foreach (var head in headImage)
            ShowHead(head, "");
        (mCurDialogues, mCurDialogueIndex) = ([], 0);
    }

    private void OnStoryLoaded(List<OneDialogue> story)
    {
        mCurDialogues = story;

        // A single sentence is over with the press that reads it.
        mSkipButton.SetActive(story.Count > 1);
        if (story.Count > 0 && !isBgAlpha)
        {
            mBackground.Picture = Runtime.Single<Pictures>().Find($"StoryImg/{story[0].BackgroundID}");
            mBackground.Color = mBackgroundBg.Color = Color.White;
        }

        GoOn();
    }

    private void GoOn()
    {
        mAutoPassedTime = -1;
        if (mCurDialogueIndex >= mCurDialogues.Count)
        {
            CloseSelf();
            return;
        }

        var next = mCurDialogues[mCurDialogueIndex++];
        FillDialog(next.Position, next.Name, next.HalfImage);
        if (next.AutoSkipTime >= 1)
            mAutoPassedTime = Clock.Time + next.AutoSkipTime;
        StopRoutine(nameof(TypeConversation));
        Run(TypeConversation(next.Conversation));
    }

    private void FillDialog(int side, string charactarName, string HeadUrl)
    {
        nameText.Text = charactarName;
        charactarConversation.Text = "";
        mNoticeArrow.SetActive(false);
        for (var i = 0; i < headImage.Length; i++)
            ShowHead(headImage[i], i == Math.Clamp(side, 0, headImage.Length - 1) ? HeadUrl : "");
        frameScale.SetActive(true);
    }

    private static void ShowHead(Image place, string path)
    {
        place.Picture = Global.loadHalfBodySprite(path);
        place.SetActive(place.Picture is not null);
        place.SetNativeSize();
    }

    private IEnumerator<Wait?> TypeConversation(string conversation)
    {
        showWholeConversation = false;
        var begin = Clock.Time;
        while (!showWholeConversation)
        {
            charactarConversation.Text = Typed(conversation, (int)((Clock.Time - begin) / TypingPace));
            showWholeConversation = charactarConversation.Text.Length == conversation.Length;
            yield return null;
        }

        charactarConversation.Text = conversation;
        mNoticeArrow.SetActive(true);

        // Heroes who fight by themselves don't wait for anybody to press. Nobody reads faster because the battle does.
        if (Global.isAutoFight && Battle.Current is not null && mAutoPassedTime < 0)
            mAutoPassedTime = Clock.Time + (LookingUp + conversation.Length * ReadingPace) * Clock.TimeScale;
    }
}
