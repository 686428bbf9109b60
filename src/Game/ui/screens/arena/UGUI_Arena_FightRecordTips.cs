/*
 * Shows a hero's damage, hits taken and healing as numbers, bars and percentages. Attach fills the
 * hero's cell through the inherited overload, then sets each bar by the hero's share of the side's
 * total.
 */
using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

/// <summary>One hero's share of what its side did and suffered.</summary>
public sealed class UGUI_Arena_FightRecordTips : UGUI_BaseHeroTipsGrid
{
    private Image mDamageImage = null!;
    private Image mOnHitImage = null!;

    /// <summary>Lies behind the damage that came through, and is longer by what shields have kept off.</summary>
    private Image mShieldImage = null!;
    private Image mHealImage = null!;
    private Label mDamageText = null!;
    private Label mDamagePerText = null!;
    private Label mOnHitText = null!;
    private Label mOnHitPerText = null!;
    private Label mHealText = null!;
    private Label mHealPerText = null!;

    public Card? MyCard { get; private set; }

    public void Attach(Card cardInfo, FightRecordStruct record, FightRecords side)
    {
        MyCard = cardInfo;
        Attach(cardInfo);
        Show(mDamageImage, mDamagePerText, record.nDamage, side.TotalDamage);
        Show(mOnHitImage, mOnHitPerText, record.nOnHit, side.TotalOnHit);
        Show(mHealImage, mHealPerText, record.nHeal, side.TotalHeal);
        // Measured against the same total as the bar in front, so the two can be compared: with
        // 300 taken, 100 shielded and a total of 1000, they fill 0.3 and 0.4. The sum is made in
        // long so that it can't overflow.
        mShieldImage.FillAmount = Share((long)record.nOnHit + record.nShield, side.TotalOnHit);
        mDamageText.Text = $"DMG {Grouped(record.nDamage)}";
        var kept = record.nShield >= 1 ? $"<color=#52BFFF> ({Grouped(record.nShield)})</color>" : "";
        mOnHitText.Text = $"DMG received {Grouped(record.nOnHit)}{kept}";
        mHealText.Text = $"Healing {Grouped(record.nHeal)}";
    }

    private static void Show(Image bar, Label percentage, int amount, long total)
    {
        bar.FillAmount = Share(amount, total);
        // The invariant culture keeps a decimal point everywhere: a share of 0.25 reads "25.00%".
        percentage.Text = string.Create(CultureInfo.InvariantCulture, $"{Share(amount, total) * 100:0.00}%");
    }

    /// <summary>
    /// A side with no total gets 0 instead of a division by zero. The cast comes first, as whole
    /// numbers would drop the fraction.
    /// </summary>
    private static float Share(long amount, long total) => total >= 1 ? (float)amount / total : 0;

    private static string Grouped(int number) => $"{number:N0}";
}
