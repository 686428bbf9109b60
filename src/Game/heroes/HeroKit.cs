using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// A unit with skills of its own. A kit tells in its constructor what its keys reach, show and do, and has one method for
/// each skill that reads like its description.
/// </summary>
/// <remarks>
/// Private fields of a kit are new in every fight; public ones and those that its template fills belong to the model.
/// </remarks>
public abstract partial class HeroKit : ActorBase
{
    /// <summary>How long an aura stays with those who left it.</summary>
    protected const float AuraTime = 6;

    protected static readonly Tremor Brief = new(0.2f, 0.1f, 2);
    protected static readonly Tremor Light = new(0.2f, 0.3f, 2);
    protected static readonly Tremor Heavy = new(0.2f, 0.4f, 3);

    protected HeroKit() => mActorHeight = 1.75f;

    /// <summary>What the unit can do, key by key.</summary>
    public KitSkill[] Skills { get; protected init; } = [];

    /// <summary>The first active skill.</summary>
    protected Skill One => mSkillDict[KitSkill.One];

    /// <summary>The second active skill.</summary>
    protected Skill Two => mSkillDict[KitSkill.Two];

    protected Skill Ultimate => mSkillDict[KitSkill.Ultimate];

    /// <summary>None before the hero has learned it, and where the battle server lets it act.</summary>
    protected Skill? Passive => Battle.IsDecidedHere ? mSkillDict.GetValueOrDefault(KitSkill.Passive) : null;

    public override void Init()
    {
        ForgetFields(typeof(HeroKit));
        PutEffectsAway();
        rush = null;
        hauled.Clear();
        RestHitsUnder(HitPool ?? Object.Name);
        base.Init();
        PlacementScope.Add(RestoreSheet);
        foreach (var skill in Skills)
        {
            if (skill.Range is { } range && mSkillDict.TryGetValue(skill.Key, out var own))
                own.Range = range;
        }

        mIsLockSkill10 = !IsUnstoppable(KitSkill.Ultimate);
        if (!Info.HasGrown && Passive is { } passive)
        {
            Info.HasGrown = true;
            heroPassiveSkill(passive);
        }

        onHeroPassiveSkill();
    }

    /// <summary>Called when a fight begins.</summary>
    /// <returns>Whether the unit has a passive skill that acts at moments of its own; an aura needs none.</returns>
    public override bool onHeroPassiveSkill()
    {
        if (!base.onHeroPassiveSkill())
            return false;
        return Find(KitSkill.Passive)?.Aura is not { } gift || Pulse(() => Spread(gift));
    }

    /// <summary>Lets the passive skill change the unit's own values, once for each attribute sheet.</summary>
    protected virtual void heroPassiveSkill(Skill skill)
    {
    }

    /// <summary>Takes back what has changed the unit's sheet: a hero who comes back into a fight brings it along.</summary>
    protected virtual void RestoreSheet()
    {
    }

    public override void ShowSkillEffect(int nSkillID)
    {
        if (!mSkillDict.TryGetValue(nSkillID, out var skill))
            return;
        switch (Find(nSkillID)?.Mark)
        {
            case AimMark.Line:
                ShowDirectionEffect();
                break;
            case AimMark.Half:
                ShowHalfRangeEffect(skill.Range);
                break;
            case AimMark.Circle:
                ShowRangeEffect(skill.Range);
                break;
        }
    }

    public override bool onSkillAttack(int nSkillID, SceneObject? target)
    {
        if (Find(nSkillID) is { Warning: not null } slow)
        {
            BeginCharge(slow);
            return false;
        }

        if (IsUnstoppable(nSkillID))
        {
            cast(nSkillID);
            // A stun that went on would end the cast.
            if (ActingKey == nSkillID)
                Get<stunsState>()?.onStateEnd();
            return false;
        }

        if (!base.onSkillAttack(nSkillID, target))
            return false;
        if (Find(nSkillID) is not { Key: not KitSkill.Passive } skill || !Agrees(nSkillID))
            return true;
        if (skill.Begins is { } begin)
            begin();
        else if (skill.IsCastInPlace)
            cast(nSkillID);
        else
            onRealSkillAttack(nSkillID, target, false);
        return true;
    }

    public override void onCastSkill()
    {
        if (mCurSkillID != 1)
            Find(mCurSkillID)?.Cast?.Invoke();
        else if (mAnimator?.Tag == "attack")
            commonRangeAttack();
        else
            commonAttack();
        base.onCastSkill();
    }

    public override void onCastEnd()
    {
        EndCharge();
        if (rush is { EndsWithCast: true })
            onRushEnd();
        hauled.Clear();
        base.onCastEnd();
    }

    /// <summary>Asked when nothing else speaks against a skill. A kit that refuses tells the player why.</summary>
    protected virtual bool Agrees(int nSkillID) => true;

    private KitSkill? Find(int key) => Array.Find(Skills, s => s.Key == key);

    private bool IsUnstoppable(int key) => mSkillDict.ContainsKey(key) && Find(key) is { IsUnstoppable: true };

    private void Spread(Action<ActorBase, Skill> gift)
    {
        var skill = mSkillDict[KitSkill.Passive];
        foreach (var friend in Friends(skill.Range))
        {
            gift(friend, skill);
            friend.addBuffToList(skill.ID, AuraTime, false, false);
        }
    }
}
