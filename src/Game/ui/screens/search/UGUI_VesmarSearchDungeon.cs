using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.VesmarSearch;

namespace Game;

/// <summary>A stage or a base on the map of the city.</summary>
public sealed class UGUI_VesmarSearchDungeon : Component
{
    public Image mIcon = null!;

    /// <summary>The way to the next stage; on a base, the sign that it waits for heroes.</summary>
    public Image mLine = null!;
    public Image? mIconBg;
    public Image? mNameRect;
    public Label? mDungeonName;
    public SceneObject? mStarParentRect;
    public Image? mStarRect;
    public Label? mColddown;

    /// <summary>Shown once heroes have come back.</summary>
    public SceneObject? mComplete;

    /// <summary>When the heroes come back; none while nobody is on the way.</summary>
    private double? end;

    public bool mCanChallenge { get; private set; }

    /// <param name="next">The stage that follows; none for the last one.</param>
    public void Show(Dungeon.MetaData stage, Dungeon.MetaData? next)
    {
        Get<Rect>()!.Position = PlaceOf(stage);
        mCanChallenge = stage.CanChallenge;
        foreach (var part in (ReadOnlySpan<Image?>)[mIcon, mIconBg, mNameRect])
            part?.Look = stage.CanChallenge ? null : Looks.Grey;
        setIcon(stage.Icon);
        mDungeonName.Show(stage.Name);
        mNameRect?.Rect.Width = (mDungeonName?.PreferredWidth ?? 0) + 20;
        mStarParentRect?.SetActive(stage.CanChallenge);
        mStarRect.FitStars(stage.Star);
        mLine.SetActive(next is not null);
        mLine.Look = stage.IsPassed ? null : Looks.Grey;
        if (next is not null)
            setLine(PlaceOf(next) - PlaceOf(stage));
    }

    public void Show(SearchBase place, bool isOpen)
    {
        Get<Rect>()!.Position = new Vector2(place.IconPosX, place.IconPosY);
        mIcon.Look = isOpen ? null : Looks.Grey;
        mLine.SetActive(isOpen && place.Status == SearchBaseStatus.SBS_Idel);
        mComplete?.SetActive(isOpen && place.Status == SearchBaseStatus.SBS_Finished);
        mColddown.Show("");
        end = null;
        if (isOpen && place.EndTime >= 1)
            setColddown(place.EndTime);
    }

    public void setColddown(int cdTime) => end = Clock.RealTime + cdTime;

    protected override void OnFrame()
    {
        if (end is not { } time)
            return;
        var left = Clock.SecondsUntil(time);
        mColddown.Show(left > 0 ? UIManager.Instance.ShowTimeBySecond(left) : "");
        if (left > 0)
            return;
        end = null;
        mComplete?.SetActive(true);
    }

    private static Vector2 PlaceOf(Dungeon.MetaData stage) => new(stage.IconPosX, stage.IconPosY);

    /// <summary>Shows a head in its frame; −1 stands for none, and what is below moves up.</summary>
    private void setIcon(int IconID)
    {
        var hasHead = IconID >= 0;
        mIcon.Show(hasHead ? $"{Global.HeroIconResourceDirectoryPrefix}/{IconID}" : null);
        mIconBg.SetActive(hasHead);
        mNameRect?.Rect.Position = new Vector2(0, hasHead ? -70 : -50);
        mStarParentRect?.Get<Rect>()?.Position = new Vector2(0, hasHead ? -98 : -78);
    }

    private void setLine(Vector2 way)
    {
        mLine.Object.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X));
        mLine.Rect.Width = way.Length();
    }
}
