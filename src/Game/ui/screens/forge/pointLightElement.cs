/*
 * Shows one item, or an empty mark, in a slot and plays a short shine over it. Fill and
 * clearMyIcon both go through Show, which keeps Item and the pictures in step.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A place for something that an artifact is fed.</summary>
public sealed class pointLightElement : Component
{
    private const double EffectTime = 0.5;

    public Image jewelUIUseIconImage = null!;
    public Image jewelUIUsequality = null!;

    /// <summary>Seen while the place is empty.</summary>
    public SceneObject mEmpty = null!;

    /// <summary>Shines when the food is eaten.</summary>
    public SceneObject mJewelEnchantEffOne = null!;

    private Routine? shining;

    /// <summary>None in an empty place.</summary>
    public Item? Item { get; private set; }

    public void Fill(Item item) => Show(item);

    public void clearMyIcon() => Show(null);

    public void showEnchantSucEffect()
    {
        // An older Fade is stopped first, or it would switch the new shine off too early.
        shining?.Stop();
        // Off and on again, so that a shine already running starts anew.
        mJewelEnchantEffOne.SetActive(false);
        mJewelEnchantEffOne.SetActive(true);
        shining = Run(Fade());

        IEnumerator<Wait?> Fade()
        {
            yield return Wait.Seconds(EffectTime);
            mJewelEnchantEffOne.SetActive(false);
        }
    }

    /// <summary>
    /// A shine cut short doesn't stay on until the next visit.
    /// </summary>
    protected override void OnDisable() => mJewelEnchantEffOne.SetActive(false);

    private void Show(Item? item)
    {
        Item = item;
        jewelUIUseIconImage.Show(item is null ? null : ItemLook.IconOf(item.Template));
        jewelUIUsequality.Show(item is null ? null : ItemLook.FrameOf(item.Quality));
        mEmpty.SetActive(item is null);
    }
}
