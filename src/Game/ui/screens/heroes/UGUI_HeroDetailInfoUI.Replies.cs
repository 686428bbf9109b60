/*
 * Takes the server's answers on skills and relations and hands them to their pages. An answer is
 * dropped when the question it belongs to named another hero than the one shown. Skill answers are
 * compared by card index and heard only while whileFilled lasts; relations go by ID and are heard
 * without that limit.
 */
using ClientCore;
using Engine;
using static ClientCore.ResShop.Type;
using static ClientCore.SysError;

namespace Game;

// What the server says of skills and relations, and why it refuses something.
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

    public AudioSource mSkillUpgradeAudio = null!;

    /// <summary>
    /// A sound that still plays isn't started over, so quick repeats don't cut it off.
    /// </summary>
    private static void Play(AudioSource sound)
    {
        if (!sound.IsPlaying)
            sound.PlaySound();
    }

    [Hears(While = nameof(whileFilled))]
    private void onGetCardSkillUpgradeInfo(int skillPoint, int skillPointPerTime, int maxSkillPoint, int nextSkillPointTime, List<SkillUpgrade.CardSkillInfo> skills)
    {
        // If the player asked for card 12 and has turned to 15, the answer is dropped. Without a
        // matching question it is accepted.
        if (Client?.Question is C2S_GetCardSkillUpgradeInfo { CardIndex: var asked } && asked != wantedIndex)
            return;
        Global.SkillPointPerTime = skillPointPerTime;
        Global.MaxSkillPoint = maxSkillPoint;
        heroSkill.GetCardSkillUpgradeInfo(currentCard?.ID ?? -1, skillPoint, maxSkillPoint, nextSkillPointTime, skills);
    }

    [Hears(While = nameof(whileFilled))]
    private void onSkillUpgrade(SysError result)
    {
        // Comes before the refusals because it offers to buy points instead of only telling.
        if (result == E_NoEnoughSkillPoint)
        {
            BuyResourcesMessage.Instance.BuyResRequest(T_SkillPoint, false, null);
            return;
        }

        if (skillRefusals.Tell(result) || (Client?.Question is C2S_SkillUpgrade { CardIndex: var asked } && !StillShows(asked)))
            return;

        Play(mSkillUpgradeAudio);
        heroSkill.upgradeSkillEffect();
        Refresh();
        // The upgrade changed points and levels, so the page needs fresh numbers.
        Client?.getCardSkillUpgradeInfo(wantedIndex);
    }

    [Hears]
    private void onGetCardRelation(int index, List<CardRelation> relation)
    {
        if (Client?.Question is not C2S_GetCardRelation { CardID: var asked } || asked == ShownID)
            heroAttributes.SetHeroCombinationInfo(relation);
    }

    [Hears]
    private void onGetEquipRelations(int cardIndex, List<EquipSystem.RelationInfo> relations)
    {
        if (Client?.Question is not C2S_GetEquipRelations { CardID: var asked } || asked == ShownID)
            heroAttributes.SetEquipCombinationInfo(relations);
    }
}
