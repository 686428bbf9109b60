/*
 * Lets the player put other artifacts into holes as food, previews the levels and attributes they
 * would bring, and sends them to the server. The holes themselves hold the choice: Food reads it
 * from them, and Serve writes it and redraws. displayWindow combines it with the last answer in
 * mInfo. After a success the page asks anew, which empties the holes.
 */
using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

/// <summary>Feeds an artifact with others, by which its level rises.</summary>
public sealed partial class UGUI_ArtifactStrength : ArtifactPage
{
    private const double EffectTime = 0.6;

    private static readonly Refusals<SysError> refusals = new("System Error") { [E_MaxLevel] = "Already the highest enhancement level." };

    public pointLightElement[] mMaterials = null!;

    /// <summary>The experience as it is, before that which the food brings.</summary>
    public Image mExpReal = null!;
    public Image mExpPreview = null!;
    public Label mValue = null!;
    public Label mLevel = null!;

    /// <summary>Two lines.</summary>
    public Label[] mAttri = null!;

    /// <summary>Hidden at the highest level.</summary>
    public SceneObject mMaxHideObj = null!;
    public SceneObject mMaxShowObj = null!;
    public selMaterToEnChantPage mSelectPageNew = null!;

    private HalidomSystem.EnchantInfo? mInfo;

    /// <summary>
    /// Gathered anew from the holes at each use, without the empty ones, so it may be shorter than
    /// mMaterials.
    /// </summary>
    private List<Item> Food => [.. mMaterials.Select(static m => m.Item).OfType<Item>()];

    /// <summary>What was meant for one artifact isn't fed to another, nor what has been used up since.</summary>
    public override void Ask(Item piece)
    {
        Serve([]);
        mSelectPageNew.SetActive(false);
        Client?.getHalidomEnchantInfo(piece.Index);
    }

    [Hears]
    public void onGetHalidomEnchantInfo(HalidomSystem.EnchantInfo info)
    {
        if (!Pages.IsAbout(info.ItemIndex))
            return;
        mInfo = info;
        displayWindow();
        Pages.Show(this);
    }

    /// <summary>Food may have been eaten unseen.</summary>
    internal override void ShowChange() => Serve(Food.FindAll(static f => OwnedItems.Find(f.Index) is not null));

    /// <summary>
    /// A filled hole is emptied; an empty one opens the choice, which hands its result to Serve and
    /// so replaces the food in all holes.
    /// </summary>
    public void clickAddHalidom(pointLightElement hole)
    {
        if (hole.Item is not null)
        {
            hole.clearMyIcon();
            displayWindow();
        }
        else if (ArtifactFood.For(Piece!, mMaterials.Length) is { Count: > 0 } food)
        {
            mSelectPageNew.Show(food, mMaterials.Length, Serve);
        }
        else
        {
            Message.Instance.sendNotice("You do not have the required materials.");
        }
    }

    public void clickAutoAddItem()
    {
        // Precious food is never put in by itself: of three candidates with one precious, two are
        // served. If all are precious, the holes stay as they are.
        var food = ArtifactFood.For(Piece!, mMaterials.Length);
        if (food.Count == 0)
            Message.Instance.sendNotice("There are no more Vemt cells as enhancement materials.");
        else if (food.TrueForAll(ArtifactFood.IsPrecious))
            Message.Instance.sendNotice("Only legendary Vemt cells are left. Choose them yourself.");
        else
            Serve([.. food.Where(static f => !ArtifactFood.IsPrecious(f))]);
    }

    public void clickHalidomEnchant()
    {
        if (Food.Count == 0)
            Message.Instance.sendNotice("You have not added any enhancement materials.");
        else if (Food.Exists(ArtifactFood.IsPrecious))
            Message.Instance.sendMessageBox(new sMessageBoxInfo
            {
                szContent = "The current enhancement materials contain legendary Vemt cells. Are you sure you want to continue?", callback = mEnsureOrNot
            });
        else
            Feed();
    }

    public void mEnsureOrNot(bool isclickOk, bool isSel)
    {
        if (isclickOk)
            Feed();
    }

    [Hears]
    public void OnHalidomEnchant(int itemIndex, SysError result, Dictionary<MagicAttribute, int> oldAttributes, Dictionary<MagicAttribute, int> newAttributes)
    {
        if (refusals.Tell(result))
        {
            // After a refusal other than E_MaxLevel the bag's items are updated, since the food
            // offered here may no longer match them.
            if (result != E_MaxLevel)
                ClientData.BagData.UpdateAllItems();
            return;
        }

        Gains.Tell(Gains.Of(oldAttributes, newAttributes).Prepend("Enhanced!"));
        if (!Pages.IsAbout(itemIndex))
            return;
        // Must come before TellGrowth and Ask: both can lead to Serve, which clears the holes that
        // this loop looks for.
        foreach (var eaten in mMaterials.Where(static m => m.Item is not null))
            eaten.showEnchantSucEffect();
        Pages.mHead.Shine(Pages.mHead.mStrengthEffect, EffectTime);
        Pages.TellGrowth();
        Ask(Piece!);
    }

    public void displayWindow()
    {
        // Serve calls this before the first answer has come, when there is nothing to draw yet.
        if (mInfo is not { } info || Piece is not { } piece)
            return;
        var fed = Food.Sum(static f => f.HalidomExperience);
        // Levels are counted from the experience already there plus the food's, so even with no
        // food the sum starts at CurExperience.
        var levels = ArtifactFood.LevelsFor(piece, info.CurExperience + fed);
        mMaxHideObj.SetActive(!info.Max);
        mMaxShowObj.SetActive(info.Max);
        mValue.Text = info.Max ? "MAX" : fed > 0 ? $"<color=#7FF94C>{info.CurExperience + fed:N0}</color>/{info.MaxExperience:N0}" : $"{info.CurExperience:N0}/{info.MaxExperience:N0}";
        mExpReal.FillAmount = info.Max ? 1 : (float)info.CurExperience / info.MaxExperience;
        // With 30 of 100 and food worth 50, the real bar stands at 0.3 and the preview at 0.8;
        // food worth 90 would give 1.2 and is cut to 1. At the highest level the real bar is full
        // and the preview empty, without dividing.
        mExpPreview.FillAmount = info.Max ? 0 : Math.Min(1, (float)(info.CurExperience + fed) / info.MaxExperience);
        mLevel.Text = levels == 0 ? $"Lv: {piece.EnchantLevel}" : $"Lv: {piece.EnchantLevel} <color=#7FFD4D>+{levels}</color>";
        mAttri.ShowLines(info.CurAttributes.Select(a => UGUI_HeroEquipUI.GetEquipValueStrByColor(a.Key, a.Value, "<color=#FFFFFF>") + Gain(a.Key)));

        string Gain(MagicAttribute kind)
        {
            var own = piece.Template.Attributes.GetValueOrDefault(kind);
            // The gain is the difference between the attribute at the raised and at the present
            // level, with the same refining. With no level gained it is 0 and nothing is added to
            // the line.
            var gain = Item.calHalidomAttribute(kind, own, piece.EnchantLevel + levels, piece.RefiningLevel) - Item.calHalidomAttribute(kind, own, piece.EnchantLevel, piece.RefiningLevel);
            return gain > 0 ? $" <color=#7FFD4D>+{UGUI_HeroEquipUI.GetEquipValueByAttr(kind, gain)}</color>" : "";
        }
    }

    private void Serve(List<Item> food)
    {
        // Fills from the first hole on and clears the rest, so gaps close: food in holes 1 and 3
        // moves to 1 and 2. Food beyond the number of holes is left out.
        foreach (var (i, place) in mMaterials.Index())
        {
            if (i < food.Count)
                place.Fill(food[i]);
            else
                place.clearMyIcon();
        }

        displayWindow();
    }

    /// <summary>
    /// Needs a Piece. The server is sent indexes, and its answer arrives in OnHalidomEnchant.
    /// </summary>
    private void Feed() => Client?.halidomEnchant(Piece!.Index, [.. Food.Select(static f => f.Index)]);
}
