using System.Globalization;
using Engine;

namespace Game;

/// <summary>Opens every armour, and lets whole spells pass through her.</summary>
public sealed partial class TemplarAssassin : HeroKit
{
    /// <summary>Effects of common attacks, by the number that clips pass.</summary>
    [Shown("playCommonEffect", 0.5f)]
    public SceneObject[] mCommonEffects = [];

    /// <summary>Shown on everyone whom she hits.</summary>
    public SceneObject mCommHitEffect = null!;
    [Shown("playSkill2Effect", 0.5f)]
    public SceneObject mRefractionSelfEffect = null!;
    public SceneObject mRefractionEffect = null!;
    [Shown("playSkill3Effect", 1)]
    public SceneObject[] mMeldEffects = [];
    [Shown("playSkill10SelfEffect", 1)]
    public SceneObject UpanishadRuleSelfEffect = null!;

    /// <summary>Shown as long as spells pass through her, and where one did.</summary>
    public SceneObject UpanishadRuleEffect = null!;
    public SceneObject UpanishadRuleHitEffect = null!;
    public SceneObject mPassiveShieldEffect = null!;

    /// <summary>How many more spells pass through her.</summary>
    private int mMissHitCount;

    /// <summary>Blows that a battle server makes stronger.</summary>
    private int mAddDamageCount;

    public TemplarAssassin()
    {
        mActorHeight = 1.7f;
        Skills =
        [
            new(2, Refraction) { Range = 5, Mark = AimMark.Half, IsCastInPlace = true, Reads = "param" },
            new(3, Meld) { Range = 5, Mark = AimMark.Half, IsCastInPlace = true, Reads = "param effectNumber effectTime castTime percent" },
            new(10, UpanishadRule) { IsCastInPlace = true, Reads = "effectNumber effectTime castTime (percent)" },
            new(4)
            {
                Range = 30, Aura = static (friend, skill) => ChangeCriticalDamage(friend, null, skill.EffectNumber, AuraTime),
                Reads = "effectNumber effectTime",
            },
        ];
    }

    protected override SceneObject HitEffect => mCommHitEffect;

    /// <summary>What a battle server counts besides her own charges shows under the name that it uses.</summary>
    private string CountIcon => Ultimate.Percent.ToString(CultureInfo.InvariantCulture);

    public override void commonAttack() => Blow(0.6f, falls: false);

    public void Refraction()
    {
        Show(mRefractionEffect, 0.5f);
        Strike(One, 120, shake: Heavy, then: [ShowHit]);
    }

    /// <summary>Whom she strikes is slow for a while, and his armour open.</summary>
    public void Meld()
    {
        Shake(Heavy);
        var skill = Two;
        foreach (var enemy in Enemies(skill.Range, 120))
        {
            Hit(enemy, skill, isCritical: true);
            ShowHit(enemy);
            ChangeDefence(enemy, skill, -skill.EffectNumber, skill.CastTime);
            ChangePace(enemy, -skill.Percent, skill.EffectTime);
        }
    }

    public void UpanishadRule()
    {
        ShieldFriends(mPassiveShieldEffect);
        Strengthen(this, Ultimate);
        if (!Battle.IsDecidedHere)
            return;
        mMissHitCount = (int)Ultimate.CastTime;
        ShowCharges();
    }

    /// <summary>Nor do her charges outlast a victory.</summary>
    public override void removeAllState()
    {
        base.removeAllState();
        if (!mSkillDict.ContainsKey(KitSkill.Ultimate))
            return;
        mMissHitCount = mAddDamageCount = 0;
        ShowCharges();
        removeBuffNoTime(CountIcon);
    }

    /// <summary>A battle server counts for her: 100 for stronger blows, 101 for spells that pass, 102 for what she is owed.</summary>
    public override void onPvPApplySkillEffect(int skillID, float duration, SceneObject? target)
    {
        var count = (int)duration;
        switch (skillID)
        {
            case 100:
                mAddDamageCount = count;
                ShowCount(CountIcon, mAddDamageCount + mMissHitCount);
                break;
            case 101:
                mMissHitCount = count;
                ShowCount(CountIcon, mAddDamageCount + mMissHitCount);
                UpanishadRuleEffect.SetActive(count > 0);
                break;
            case 102:
                ShowCount(PictureOf(KitSkill.Ultimate), count);
                break;
        }
    }

    /// <summary>Common attacks and what lasts still reach her.</summary>
    protected override void OnStruck(in HitInfo hit)
    {
        if (mMissHitCount > 0 && hit.Entry is HitEntry.Direct or HitEntry.DirectWithTowers && Battle.IsDecidedHere)
            DoMissHit();
        else
            base.OnStruck(hit);
    }

    private void DoMissHit()
    {
        PooledEffect.ShowFor(1, UpanishadRuleHitEffect.Name, UpanishadRuleHitEffect, Battle.Root!, (mHitPos.OrNone() ?? Object).Position);
        mMissHitCount--;
        ShowCharges();
    }

    private void ShowCharges()
    {
        UpanishadRuleEffect.SetActive(mMissHitCount > 0);
        ShowCount(PictureOf(KitSkill.Ultimate), mMissHitCount);
    }

    private void ShowCount(string icon, int count)
    {
        if (count > 0)
            addBuffNoTime(icon, count);
        else
            removeBuffNoTime(icon);
    }
}
