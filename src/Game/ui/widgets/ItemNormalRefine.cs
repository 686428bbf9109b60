using Engine;

namespace Game;

/// <summary>Tells another object, as "onClickDown" and "onClickUp", that an item is held and let go.</summary>
public sealed class ItemNormalRefine : Component
{
    public SceneObject? mSendMsgObj;

    /// <summary>Says which item it is.</summary>
    public int mCurIndex;

    protected override void OnCreate()
    {
        var area = this.GetOrAdd<HeldArea>();
        area.Held += () => mSendMsgObj.OrNone()?.Send("onClickDown", mCurIndex);
        area.Released += () => mSendMsgObj.OrNone()?.Send("onClickUp");
    }
}
