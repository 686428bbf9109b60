using ClientCore;
using Engine;

namespace Game;

/// <summary>The page of the skills of a hero whom the player doesn't have.</summary>
public sealed partial class UGUI_HandBookDetailInfo : Component
{
    public GridLayout skillGrid = null!;

    /// <summary>Copied for every skill.</summary>
    public SceneObject skillElement = null!;

    private List<SkillTemplate> mSkillDataList = [];

    /// <inheritdoc cref="ShownHero.mHandBookInfo"/>
    public static HandBookHero? mHandBookInfo => UGUI_HeroUIBase.mHandBookInfo;

    public void LoadHandBookSkillData()
    {
        if (mHandBookInfo is { } hero)
            mSkillDataList = [.. hero.cardinfo.Skills.Select(SkillTemplateSet.Instance.getSkillTemplate)];
    }

    public void SetUI()
    {
        skillElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(skillGrid);
        for (var i = 0; i < mSkillDataList.Count; i++)
            UIManager.Instance.AddChildElementByTemplete(skillElement, $"Skill_{i}").Get<UGUI_HandBookDetailInfoItem>()!.Attach(mSkillDataList[i], i, changeColor: true);
    }

    /// <summary>Shows a stage that has the hero's shards, in a line for such places.</summary>
    public void SetLootDungeonInfo(SceneObject obj, LootDungeon lootDungeon, Dungeon dg) => obj.Get<UGUI_HeroFragmentSourceGridInfo>()?.Attach(lootDungeon);
}
