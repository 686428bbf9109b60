/*
 * Lets the shown strength run to its new value when the hero on display changes, and sets it at
 * once when another hero arrives. Draw calls ControlCardBaseInfo while preCardInfo still holds the
 * hero as drawn before. That starts GraduallyChangeBattlePoint, or gives the running count a new
 * pace. currentBattlePoint is the number on the label, so it changes through SetBattlePointVaule
 * only.
 */
using ClientCore;
using Engine;

namespace Game;

// The hero's strength, which counts up or down before the player's eyes.
public partial class UGUI_HeroDetailInfoUI
{
    private const int UsualSize = 26;
    private const int CountingSize = 36;

    public Label cardBattlePoint = null!;

    private Routine? counting;
    private float battlePointChangePerSecond;
    private int currentBattlePoint;

    private bool battlePointIsChanging => counting is { IsEnded: false };

    protected override void OnDisable()
    {
        base.OnDisable();
        lvUp.SetActive(false);
        // Ends a count that was cut short, so the final value and the usual size are in place when
        // the window shows again.
        if (currentCard is { } card)
            ControlBattlePointRevert(card);
    }

    /// <summary>Shows the strength of a hero who arrived, step by step where it is the hero's who is shown already.</summary>
    private void ControlCardBaseInfo(Card card)
    {
        if (preCardInfo is not { } before || before.Index != card.Index)
        {
            ControlBattlePointRevert(card);
            return;
        }

        if (card.Level > before.Level)
            CardLevelUpPrompt();
        if (card.BattlePoint == before.BattlePoint)
            return;
        // A second routine would fight over the same label, so the running one gets a new pace
        // instead. At 1200 with a new goal of 2000 it becomes 800 a second, which covers the rest
        // in about one second.
        if (battlePointIsChanging)
            battlePointChangePerSecond = card.BattlePoint - currentBattlePoint;
        else
            counting = Run(GraduallyChangeBattlePoint(1));
    }

    private void SetBattlePointVaule(int point)
    {
        currentBattlePoint = point;
        cardBattlePoint.Text = $"{point:N0}";
    }

    private IEnumerator<Wait?> GraduallyChangeBattlePoint(float duration)
    {
        cardBattlePoint.FontSize = CountingSize;
        var difference = currentCard!.BattlePoint - currentBattlePoint;
        battlePointChangePerSecond = difference / duration;
        // Keeps the fraction between frames. At 30 points a second and 60 frames a second a step
        // is 0.5, which a whole number would lose every time.
        var exact = (float)currentBattlePoint;
        while (currentBattlePoint != currentCard.BattlePoint)
        {
            exact += battlePointChangePerSecond * Clock.Delta;
            var isThere = difference < 0 ? exact <= currentCard.BattlePoint : exact >= currentCard.BattlePoint;
            // Rounds back towards the start, so the label doesn't run ahead of the count, and
            // takes the exact goal once it is reached or passed. That equality is what ends the
            // loop.
            SetBattlePointVaule(isThere ? currentCard.BattlePoint : (int)(difference < 0 ? MathF.Ceiling(exact) : MathF.Floor(exact)));
            yield return null;
        }

        cardBattlePoint.FontSize = UsualSize;
    }

    private void ControlBattlePointRevert(Card card)
    {
        // A stopped routine doesn't reach its last line, so the font size is put back here.
        counting?.Stop();
        SetBattlePointVaule(card.BattlePoint);
        cardBattlePoint.FontSize = UsualSize;
    }
}
