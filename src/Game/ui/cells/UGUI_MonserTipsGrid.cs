using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>An enemy who waits in a stage. The boss is larger than the others.</summary>
public sealed class UGUI_MonserTipsGrid : UGUI_BaseTipsGrid
{
    private static readonly Vector3 bossScale = new(1.4f, 1.4f, 1);

    public SceneObject element = null!;
    public Image mBOSSFlag = null!;

    /// <summary>Shows an enemy; nothing changes for an unknown one.</summary>
    public void Attach(int MonsterID, bool isBoss)
    {
        var row = CardTemplateSet.Instance.getCardTemplate(MonsterID);
        if (row.ID == -1)
            return;
        SetIcon(row.HeadUrl);
        mBOSSFlag.SetActive(isBoss);
        element.LocalScale = isBoss ? bossScale : Vector3.One;
    }
}
