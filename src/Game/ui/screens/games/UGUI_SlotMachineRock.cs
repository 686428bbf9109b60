using Engine;

namespace Game;

/// <summary>A reel of the slot machine: it runs through all symbols and stops at the one that was drawn.</summary>
public sealed class UGUI_SlotMachineRock : Component
{
    private const float StepTime = 0.1f;
    private const float SettleTime = 0.5f;

    /// <summary>Half of the way from one symbol to the next.</summary>
    private const float HalfStep = 60;

    /// <summary>The symbols that are seen: above, in the middle, below.</summary>
    public Image[] imgs = null!;

    /// <summary>What the three hang on.</summary>
    public SceneObject mStrip = null!;

    /// <summary>Shines behind a symbol that stays.</summary>
    public SceneObject mBg = null!;

    private List<string> symbols = [];

    /// <summary>That of the symbol in the middle.</summary>
    private int place;
    private string mResultString = "";
    private double animTime;
    private bool bFinal;

    /// <summary>Shows a symbol at rest.</summary>
    /// <param name="strip">All symbols in their order.</param>
    /// <param name="isFinalReward">The reel keeps it when the others are changed.</param>
    public void setImgs(List<string> strip, string key, bool isFinalReward)
    {
        (symbols, bFinal) = (strip, isFinalReward);
        TweenRectPosition.Begin(mStrip, 0, default);
        if (symbols.IndexOf(key) is >= 0 and var known)
            Show(known);
        onEnd();
    }

    /// <summary>Lets the reel run until it shows a symbol.</summary>
    public void setResult(string key)
    {
        if (bFinal)
            return;
        bFinal = key == UGUI_SlotMachineUI.TopSymbol;
        mResultString = key;
        animTime = Clock.RealTime + 2 + Runtime.Current.Random.NextDouble() / 2;
        Roll();
    }

    /// <summary>The next symbol has come to the middle.</summary>
    public void onChangeSprite()
    {
        Show(place - 1);
        var isKnown = symbols.Contains(mResultString);
        if (Clock.RealTime <= animTime || (isKnown && symbols[place] != mResultString))
        {
            Roll();
            return;
        }

        // What is not on the reel comes all the same: the server has decided.
        if (!isKnown)
            imgs[1].Show($"Icon/{mResultString}");
        var tween = TweenRectPosition.Begin(mStrip, SettleTime, default);
        tween.from = new(0, HalfStep);
        tween.Easing = Easing.Out;
        tween.Finished += onEnd;
        tween.ResetToBeginning();
    }

    public void onEnd() => mBg.SetActive(bFinal);

    private void Roll()
    {
        var tween = TweenRectPosition.Begin(mStrip, StepTime, new(0, -HalfStep));
        tween.from = new(0, HalfStep);
        tween.Finished += onChangeSprite;
        tween.ResetToBeginning();
    }

    private void Show(int symbol)
    {
        var count = symbols.Count;
        place = (symbol + count) % count;
        foreach (var (i, image) in imgs.Index())
            image.Show($"Icon/{symbols[(place + i - 1 + count) % count]}");
    }
}
