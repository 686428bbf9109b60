using System.Globalization;
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// The floors of the tower, one above the other, and who has come how high.
public partial class UGUI_EndlessTowerUI
{
    /// <summary>The template has the floors of one of so many equal parts.</summary>
    private const int multipleOfTemplateFlags = 14;
    private const int backgroundImageHeight = 1413;
    private const int Side = 136;

    private static readonly Vector2 abovePoint = new(0, 120);

    /// <summary>Stands on the floor of somebody; a copy for each.</summary>
    public SceneObject mFriendHighestFlag = null!;
    public ScrollView flagScrollRect = null!;
    public Rect dragRange = null!;
    public SceneObject flagsParent = null!;

    /// <summary>The lowest floors, named by their numbers.</summary>
    public UGUI_EndlessTowerPointElementUI[] templateFlags = null!;

    private readonly List<UGUI_EndlessTowerFloorFlag> mFlagsList = [];

    private IEnumerable<(int Floor, UGUI_EndlessTowerPointElementUI Point)> Points => flagsParent.Children
        .Select(static point => (int.TryParse(point.Name, CultureInfo.InvariantCulture, out var floor) ? floor : 0, point.Get<UGUI_EndlessTowerPointElementUI>()!))
        .Where(static point => point.Item1 > 0);

    /// <summary>Tells who stands there; the next press hides the name again.</summary>
    public void onClickFloorFlag(UGUI_EndlessTowerFloorFlag script) => script.mNameText.SetActive(!script.mNameText.Object.IsSwitchedOn);

    /// <summary>Makes the whole tower of its lowest part.</summary>
    private void SetFlags()
    {
        var heights = templateFlags.Select(static point => point.Get<Rect>()!.Position.Y).ToArray();
        for (var part = 0; part < multipleOfTemplateFlags; part++)
        {
            foreach (var (i, template) in templateFlags.Index())
            {
                var floor = templateFlags.Length * part + i + 1;
                var isLeft = floor % 2 != 0;
                var point = part == 0 ? template : template.Object.Clone(flagsParent).Get<UGUI_EndlessTowerPointElementUI>()!;
                point.Object.Name = $"{floor}";
                point.Get<Rect>()!.Position = new(isLeft ? -Side : Side, heights[i] + backgroundImageHeight * part);
                point.SetFloorText(part == 0 ? $"Stage {floor}" : $"{floor}");
                point.setLeft(isLeft);
            }
        }

        dragRange.Height = multipleOfTemplateFlags * backgroundImageHeight;
    }

    /// <summary>Marks the player's highest floor, and greys those above it.</summary>
    private void CreateFloorFlag(int floor, int cardicon)
    {
        if (floor < 1)
            return;
        foreach (var (number, point) in Points)
            point.SetFlag(isReached: number <= floor);
        if (AddFlag(floor) is { } flag)
        {
            flag.AttachSelfInfomation(cardicon, Global.player?.Name ?? "");
            flag.mFontImage.SetActive(true);
        }

        ScrollTo(floor);
    }

    /// <summary>On each floor stands one flag; the player's comes first.</summary>
    private void CreateFriendFloorFlag(EndlessTower.FriendFloorInfo friend)
    {
        if (friend.Floor < 1 || mFlagsList.Exists(flag => flag.Floor == friend.Floor) || AddFlag(friend.Floor) is not { } flag)
            return;
        flag.Attach(friend);
        flag.ShowSelf();
    }

    private UGUI_EndlessTowerFloorFlag? AddFlag(int floor)
    {
        if (Points.FirstOrDefault(point => point.Floor == floor).Point is not { } place)
            return null;
        var cell = UIManager.Instance.AddChildElementByTemplete(mFriendHighestFlag);
        cell.SetParent(flagsParent, keepWorldPose: false);
        cell.Get<Rect>()!.Position = place.Get<Rect>()!.Position + abovePoint;
        var flag = cell.GetInChildren<UGUI_EndlessTowerFloorFlag>().First();
        flag.Floor = floor;
        flag.mFontImage.SetActive(false);
        mFlagsList.Add(flag);
        return flag;
    }

    /// <summary>Brings a floor into the middle of the view.</summary>
    private void ScrollTo(int floor)
    {
        if (Points.FirstOrDefault(point => point.Floor == floor).Point is not { } place)
            return;
        var view = flagScrollRect.Get<Rect>()!.Height;
        var below = Math.Clamp(place.Get<Rect>()!.Position.Y - view / 2, 0, dragRange.Height - view);
        flagScrollRect.NormalizedPosition = new(0, below / (dragRange.Height - view));
    }

    private void ClearFlags()
    {
        foreach (var flag in mFlagsList)
            flag.Object.Destroy();
        mFlagsList.Clear();
    }

    private void ResetFlags()
    {
        foreach (var (_, point) in Points)
            point.SetFlag(isReached: false);
        flagScrollRect.Stop();
        flagScrollRect.NormalizedPosition = Vector2.Zero;
    }
}
