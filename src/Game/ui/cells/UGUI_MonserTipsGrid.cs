using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>An enemy who waits in a stage. A boss is larger than the others.</summary>
public sealed class UGUI_MonserTipsGrid : UGUI_BaseTipsGrid
{
    private static readonly Vector3 bossScale = new(1.4f, 1.4f, 1);
    private static readonly Vector3 bossDrop = new(0, -2, 0);

    public SceneObject element = null!;
    public Image mBOSSFlag = null!;

    private Vector3? place;

    /// <summary>Shows an enemy; nothing changes for an unknown one.</summary>
    public void Attach(int MonsterID, bool isBoss)
    {
        var row = CardTemplateSet.Instance.getCardTemplate(MonsterID);
        if (row.ID == -1)
            return;
        SetIcon(row.HeadUrl);
        mBOSSFlag.SetActive(isBoss);
        place ??= element.LocalPosition;
        element.LocalScale = isBoss ? bossScale : Vector3.One;
        element.LocalPosition = isBoss ? place.Value + bossDrop : place.Value;
    }
}
