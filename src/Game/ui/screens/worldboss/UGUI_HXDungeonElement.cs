using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Marks a dungeon or the boss on the map of the world boss.</summary>
public sealed class UGUI_HXDungeonElement : Component
{
    public Image mBg = null!;

    /// <summary>What a dungeon lies on.</summary>
    public Image? mLand;

    /// <summary>Shown once the dungeon was won.</summary>
    public Image? mTip;
    public Image mIcon = null!;
    public Label? mName;

    /// <summary>When it is open.</summary>
    public Label? mTime;

    public void Show(Dungeon dungeon, bool isOpen)
    {
        Object.Get<Rect>()!.Position = new Vector2(dungeon.PosX, dungeon.PosY);
        mName.Show(dungeon.Name);
        Show($"{Global.HeroIconResourceDirectoryPrefix}/{dungeon.DungeonIcon}", isOpen);
    }

    public void Show(string? head, bool isOpen)
    {
        mIcon.Show(head);
        mIcon.Look = mBg.Look = isOpen ? null : Looks.Grey;
        mLand?.Look = mIcon.Look;
    }
}
