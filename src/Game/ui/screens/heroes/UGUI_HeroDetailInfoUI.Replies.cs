using ClientCore;
using Engine;
using static ClientCore.ResShop.Type;
using static ClientCore.SysError;

namespace Game;

// What the server says of skills, equipment and relations, and why it refuses something.
public partial class UGUI_HeroDetailInfoUI
{
    private static readonly Refusals<SysError> skillRefusals = new("System error.")
    {
        [E_NoEnoughMaterial] = "Not enough shards",
        [E_NoEnoughFragment] = "Not enough shards",
        [E_NoEnoughLevel] = "Skill level cannot exceed the hero level.",
        [E_NoEnoughQuality] = "",
        [E_Cannot] = "",
        [E_InvalidSkill] = "",
    };

    private static readonly Refusals<SysError> equipRefusals = new("System error")
    {
        [E_InvalidItem] = "Equipment requirement error",
        [E_NoEnoughLevel] = "hero level is too low to equip it.",
    };

    public AudioSource mSkillUpgradeAudio = null!;
    public AudioSource mEquipAudio = null!;

    private static void Play(AudioSource sound)
    {
        if (Global.isAudioOpen && !sound.IsPlaying)
            sound.Play();
    }

    [Hears(While = nameof(whileFilled))]
    private void onGetCardSkillUpgradeInfo(int skillPoint, int skillPointPerTime, int maxSkillPoint, int nextSkillPointTime, List<SkillUpgrade.CardSkillInfo> skills)
    {
        Global.SkillPointPerTime = skillPointPerTime;
        Global.MaxSkillPoint = maxSkillPoint;
        heroSkill.GetCardSkillUpgradeInfo(currentCard?.ID ?? -1, skillPoint, maxSkillPoint, nextSkillPointTime, skills);
    }

    [Hears(While = nameof(whileFilled))]
    private void onSkillUpgrade(SysError result)
    {
        if (result == E_NoEnoughSkillPoint)
        {
            BuyResourcesMessage.Instance.BuyResRequest(T_SkillPoint, false, null);
            return;
        }

        if (skillRefusals.Tell(result))
            return;

        Play(mSkillUpgradeAudio);
        heroSkill.upgradeSkillEffect();
        Refresh();
        Client?.getCardSkillUpgradeInfo(wantedIndex);
    }

    [Hears(While = nameof(whileFilled))]
    private void onEquipItem(SysError result)
    {
        if (equipRefusals.Tell(result))
            return;

        Refresh();
        Message.Instance.sendNotice("Equipped");
        Play(mEquipAudio);
    }

    [Hears]
    private void onGetCardRelation(int index, List<CardRelation> relation) => heroAttributes.SetHeroCombinationInfo(relation);

    [Hears]
    private void onGetEquipRelations(int cardIndex, List<EquipSystem.RelationInfo> relations) => heroAttributes.SetEquipCombinationInfo(relations);
}
