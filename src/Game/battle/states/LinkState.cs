using Engine;

namespace Game;

/// <summary>Shares damage among linked units.</summary>
public class LinkState : StateBase
{
    private PlacedActor mCaster;

    /// <summary>The linked units by the ids of their objects.</summary>
    public Dictionary<int, SceneObject> LinkObjDic { get; } = [];

    /// <summary>The unit is spreading its damage right now.</summary>
    public bool mIsLinkSponsor { get; set; }

    /// <summary>The caster's side; it chooses how the shared damage is shown.</summary>
    public ActorType mCasterTpye { get; set; }

    /// <summary>The share that the others suffer, per 10,000.</summary>
    public float mLinkDamagePer { get; set; }

    /// <param name="fPosition">Without effect.</param>
    public void SetState(
        ActorBase caster, ActorType casterType, float fTime, float fLinkDamage, List<SceneObject> linkList,
        float fPosition, SceneObject? effectHead, SceneObject? effectBody)
    {
        if (!IsDecidedHere())
            return;
        mCaster = new PlacedActor(caster);
        (mCasterTpye, mLinkDamagePer, IsDebuffState) = (casterType, fLinkDamage, true);
        foreach (var linked in linkList)
            LinkObjDic.TryAdd(linked.Id, linked);
        Begin(StateKind.Debuff, fTime);
        HideEffects();
        ShowEffect(effectHead, Actor?.ActorHeight ?? 0);
        ShowEffect(effectBody, 0.5f);
    }

    public void ResetTime(float extendTime) => mStateTime = Now + extendTime;

    /// <summary>Hands a share of a hit on to all others that are still linked.</summary>
    /// <param name="actor">Who was hit.</param>
    public void DoLinkDamage(ActorType actorType, ActorBase actor, int nDamage)
    {
        var shared = (int)(mLinkDamagePer * nDamage / 10000);
        foreach (var (id, linked) in LinkObjDic.ToArray())
        {
            // The hits before may have ended links.
            if (!LinkObjDic.ContainsKey(id) || !linked.Exists() || linked == actor.Object || linked.Get<LinkState>() is null ||
                linked.Get<ActorBase>() is not { mIsAlive: true } unit)
                continue;
            unit.onHit(mCaster.Actor, -1, true, shared, false, false, 1, true);
            if (shared > 1 && LinkObjDic.ContainsKey(id))
                ShowNumber(actorType, unit, shared);
        }

        mIsLinkSponsor = false;
    }

    protected override void OnStateStep()
    {
        if (Actor is { mIsAlive: true })
            base.OnStateStep();
        else
            onStateEnd();
    }

    protected override void Undo() => LinkObjDic.Clear();

    private static void ShowNumber(ActorType side, ActorBase unit, int damage)
    {
        if (side == ActorType.AT_Self)
            GameManager.Instance.mFightFontUI?.setDamage(damage, unit.Object, false);
        else if (unit.mType == ActorType.AT_Self)
            GameManager.Instance.mFightFontUI?.setSmallDamage(damage, unit.Object, false);
    }
}
