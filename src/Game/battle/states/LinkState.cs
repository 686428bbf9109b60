using Engine;

namespace Game;

/// <summary>Shares damage among linked units.</summary>
public class LinkState : StateBase
{
    public Dictionary<int, SceneObject> LinkObjDic { get; } = [];

    /// <summary>The unit is spreading its damage right now.</summary>
    public bool mIsLinkSponsor;
    public ActorType mCasterTpye;

    public void DoLinkDamage(ActorType actorType, ActorBase actor, int nDamage)
    {
    }
}
