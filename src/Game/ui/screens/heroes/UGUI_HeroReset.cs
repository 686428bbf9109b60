using Engine;

namespace Game;

/// <summary>A place for one hero, who can be taken out again until something is done with them.</summary>
public sealed class UGUI_HeroReset : Component
{
    public Button addButton = null!;
    public SceneObject cancelBtn = null!;

    /// <summary>Seen while something is done with the hero.</summary>
    public SceneObject effect = null!;
    public Image Icon = null!;
    public SceneObject heroMask = null!;

    /// <summary>Empties the place.</summary>
    public void ShowAddPusBtn()
    {
        Fill(false);
        setEffect(false);
    }

    public void ClickCancelBtn()
    {
        if (!effect.IsSwitchedOn)
            ShowAddPusBtn();
    }

    public void setEffect(bool isShow) => effect.SetActive(isShow);

    public void ShowHero(int cardID)
    {
        Icon.Show(HeroLook.Of(cardID).Head);
        Fill(true);
    }

    private void Fill(bool isTaken)
    {
        addButton.SetActive(!isTaken);
        cancelBtn.SetActive(isTaken);
        heroMask.SetActive(isTaken);
    }
}
