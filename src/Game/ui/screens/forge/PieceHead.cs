using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>The thing that is worked on: how it looks, who wears it, and how it shines when it has grown.</summary>
public sealed class PieceHead : Component
{
    private const double ShakeTime = 1;
    private const float ShakeWidth = 3;

    public Image mItemIcon = null!;
    public Image mItemFrame = null!;
    public Label mItemName = null!;
    public Label mOwnerLabel = null!;

    /// <summary>There while a hero wears it.</summary>
    public SceneObject mTakeOff = null!;

    /// <summary>What it gives the hero who wears it.</summary>
    public Label? mItemAttri;
    public Layout mStarGrid = null!;
    public SceneObject mStar = null!;
    public SceneObject mStarEmpty = null!;

    /// <summary>For a new level.</summary>
    public SceneObject mStrengthEffect = null!;

    /// <summary>For a new star.</summary>
    public SceneObject mUpstarEffect = null!;

    /// <summary>The glow behind the best artifacts.</summary>
    public Image? mOrangeEffect;
    public Image? mRedEffect;

    private Routine? shining;
    private Vector3? rest;

    /// <summary>How many were lit before the one that is on its way.</summary>
    private int? starsBefore;

    public void Show(Item piece)
    {
        var isArtifact = piece.ItemType == Item.Type.T_Halidom;
        mItemIcon.Show(ItemLook.IconOf(piece.Template));
        mItemFrame.Show(ItemLook.FrameOf(piece.Quality));
        mItemName.Text = UIManager.Instance.setTextColor(piece.Quality, piece.Name);
        var wearer = OwnedItems.WearerOf(piece.Index);
        mTakeOff.SetActive(wearer is not null);
        mOwnerLabel.Text = wearer is not null ? $"Equipped by {wearer.Name}"
            : ClientData.BagData.GetItemInBagByIndex(piece.Index) is null ? ""
            : isArtifact ? "Wear it under \"Team\"."
            : "In the bag";
        mItemAttri.Show(string.Join('\n', piece.Attributes.Select(static a => UGUI_HeroEquipUI.GetEquipValueStr(a.Key, a.Value))));
        mOrangeEffect.SetActive(isArtifact && piece.Quality == 4);
        mRedEffect.SetActive(isArtifact && piece.Quality > 4);
        mStarGrid.SetActive(!isArtifact);
        UGUI_EquipTipsGrid.ShowStars(mStarGrid, mStar, mStarEmpty, starsBefore ?? piece.Star, piece.Quality);
    }

    /// <summary>Shows no more stars than there were until <see cref="Rest"/> or <see cref="LightStar"/>.</summary>
    /// <returns>Where the next one will stand.</returns>
    public Vector3 AwaitStar(Item piece, int stars)
    {
        starsBefore = stars;
        Show(piece);
        mStarGrid.Arrange();
        return mStarGrid.Object.Children.Where(static place => place.IsSwitchedOn).ElementAt(stars).Position;
    }

    public void LightStar(Item piece)
    {
        starsBefore = null;
        Show(piece);
    }

    /// <summary>Shines for a while, and then does what follows; at once where something else is shown before.</summary>
    public void Shine(SceneObject effect, double seconds, Action? then = null)
    {
        Rest();
        effect.SetActive(true);
        shining = After(seconds, () =>
        {
            effect.SetActive(false);
            then?.Invoke();
        });
    }

    /// <summary>The thing trembles with a new level of refining.</summary>
    public void Shake()
    {
        Rest();
        mStrengthEffect.SetActive(true);
        shining = Run(Tremble());
    }

    /// <summary>Ends whatever shines or trembles.</summary>
    public void Rest()
    {
        shining?.Stop();
        mStrengthEffect.SetActive(false);
        mUpstarEffect.SetActive(false);
        starsBefore = null;
        if (rest is { } place)
            mItemIcon.Object.LocalPosition = place;
        rest = null;
    }

    private IEnumerator<Wait?> Tremble()
    {
        rest = mItemIcon.Object.LocalPosition;
        for (var end = Clock.Time + ShakeTime; Clock.Time < end;)
        {
            mItemIcon.Object.LocalPosition = rest.Value + new Vector3(ShakeWidth * Runtime.Random.NextSingle());
            yield return null;
        }

        Rest();
    }
}
