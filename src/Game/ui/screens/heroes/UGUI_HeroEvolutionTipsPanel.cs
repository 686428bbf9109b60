using ClientCore;
using Engine;

namespace Game;

/// <summary>Asks whether the hero shall evolve, with all that it costs.</summary>
public sealed class UGUI_HeroEvolutionTipsPanel : Component
{
    public GridLayout evolutionTipsGrid = null!;

    /// <summary>Copied for every material.</summary>
    public SceneObject evolutionTipsGridTemeplate = null!;
    public Label gold = null!;

    private int needGoldNum;

    public void SetHeroEvolutionMaterials(List<MaterialInfo> materials)
    {
        UIManager.Instance.ShowMaterials(evolutionTipsGrid, evolutionTipsGridTemeplate, materials);
        this.SetActive(true);
    }

    public void SetHeroEvolutionGold(int num)
    {
        needGoldNum = num;
        gold.Text = $"{num:N0}";
    }

    /// <summary>Leads to the hero's window, which shows what the hero gains.</summary>
    public void ConfirmEvolution()
    {
        this.SetActive(false);
        if (Global.player?.Gold < needGoldNum)
        {
            Message.Instance.sendNotice("Not enough Gold, please purchase more.");
            return;
        }

        if (UGUI_HeroUIBase.currentCard is not { } card)
            return;
        Object.GetInParents<UGUI_HeroMaterialUI>()!.ReturnToHeroDetailInfoUI();
        GameUpdate.Instance.Client?.cardUpgrade(card.Index);
    }

    public void CancelEvolution() => this.SetActive(false);
}
