using ClientCore;
using System.Numerics;
using Engine;

namespace Game;

/// <summary>The page of every event that is a list of things to reach, to get or to win. What its rows read and say stands in a table, by the event's number.</summary>
public sealed partial class UGUI_CommonActivityDetail : ActivityPage
{
    public ScrollView scrollRect = null!;
    public GridLayout grid = null!;

    /// <summary>The resting row.</summary>
    public SceneObject giftItem = null!;

    /// <summary>How far the player is with the whole event.</summary>
    public Label? extraDataOne;
    public Label? extraDataTwo;

    /// <summary>Marks what was bought behind the counter.</summary>
    public Picture? boughtImage;

    /// <summary>What the player gets for days in a row.</summary>
    public UGUI_GiftItemElement? mDailyTopupTargetObject;

    /// <summary>Sizes the page in a window that has room of its own for it.</summary>
    public SetScrollSmallSizeFun? mSetScrollSmallSizeFun { get; set; }

    public delegate void SetScrollSmallSizeFun(Rect page, ScrollView scrollRect);

    public override void Attach(int actID, string jsonString)
    {
        Begin();
        var detail = Json.Parse(jsonString);
        if (goals.TryGetValue(actID, out var kind))
            ShowGoals(kind, detail);
        else if (offers.TryGetValue(actID, out var show))
            show(this, detail);
        else
            SetExtraDataState(false, false);
        if (actID == EventID.TopUpsInARow)
            ShowDaysInARow(detail);
        if (actID == EventID.GoldRush)
            SetScrollOrgSize();
    }

    /// <summary>Shows some of the goals of a festival.</summary>
    public void Attach(int actID, IEnumerable<Json> items)
    {
        Begin();
        ShowTargets(items);
    }

    /// <summary>Has the window do what the button of a row says.</summary>
    public void ClickGetGift(UGUI_GiftItemElement item)
    {
        if (HasBegun())
            Object.GetInParents<ActivityListWindow>()?.ClickGetGift(item);
    }

    public void SetExtraDataState(bool one, bool two)
    {
        extraDataOne.SetActive(one);
        extraDataTwo.SetActive(two);
    }

    /// <summary>Leaves room for what is said above the rows.</summary>
    public void SetScrollSmallSize() => SetScrollSize(commonActivityScrollSmall);

    public void SetScrollOrgSize() => SetScrollSize(commonActivityScrollBig);

    private void SetScrollSize(Vector2 size)
    {
        if (mSetScrollSmallSizeFun is { } resize)
            resize(Object.Get<Rect>()!, scrollRect);
        else
            scrollRect.Object.Get<Rect>()!.Size = size;
    }

    private void Begin()
    {
        HintState = false;
        mDailyTopupTargetObject.SetActive(false);

        // Among them may be rows of the event before, which had the same number.
        UIManager.Instance.DisableAllChildElement(grid.Object);
    }

    /// <summary>Shows what the player has reached of the whole event.</summary>
    private void ShowSums(string? one, string? two = null)
    {
        if (one is null)
            SetScrollOrgSize();
        else
            SetScrollSmallSize();
        SetExtraDataState(one is not null, two is not null);
        extraDataOne.Show(one ?? "");
        extraDataTwo.Show(two ?? "");
    }
}
