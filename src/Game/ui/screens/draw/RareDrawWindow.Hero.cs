using ClientCore;
using Engine;

namespace Game;

// The hero who is looked at.
public partial class RareDrawWindow
{
    private const float PaintedAptitude = 16;

    /// <summary>All that tells of the hero.</summary>
    public SceneObject mFeatured = null!;

    /// <summary>Lies behind the painted picture.</summary>
    public Image mSSRBg = null!;

    /// <summary>The painted picture in place of the figure.</summary>
    public Image mSSRImage = null!;
    public SceneObject mSwitchBtn = null!;

    /// <summary>Names the view that the button leads to.</summary>
    public Label mSwitchBtnText = null!;
    public UGUI_HeroModelTexture mLimitDrawPos = null!;
    public Label mHeroName = null!;
    public Image mHeroType = null!;
    public Image mHeroCamp = null!;
    public Image mHeroQualification = null!;

    /// <summary>The marks of aptitude, by its grade.</summary>
    public Picture[] mQualifications = null!;

    /// <summary>A strip of stars from top to bottom.</summary>
    public Image mStar = null!;
    public UGUI_HandBookDetailInfoItem[] mSkills = null!;

    /// <summary>The next hero shows off.</summary>
    private bool initAnim;

    /// <summary>Who is looked at; -1 for nobody.</summary>
    protected int mCurCardID { get; private set; } = -1;

    public void onClickSwitchBtn()
    {
        if (mSwitchBtnText.Text == "3D")
            show3D();
        else
            show2D(mCurCardID);
    }

    protected void ShowHero(int id, bool showsOff = false)
    {
        var look = HeroLook.Of(id);
        mCurCardID = id;
        mHeroName.Text = look.Name;
        mHeroType.Show(look.RoleMark);
        mHeroCamp.Show(look.CampMark);
        mHeroQualification.ShowOneOf(mQualifications, look.Grade, isNativeSize: true);
        mStar.FitStars(look.Star, isUpright: true);
        mLimitDrawPos.LoadHeroModle(id, initAnim || showsOff);
        initAnim = false;
        mSwitchBtn.SetActive(look.Aptitude >= PaintedAptitude);
        if (look.Aptitude < PaintedAptitude)
            show3D();
        else if (mSwitchBtnText.Text == "3D")
            show2D(id);
        if (ClientData.handbookData.GetHandbook() is { } handbook)
            ShowSkills(handbook);
    }

    [Hears(nameof(ClientData.handbookData.OnGetHandbook))]
    private void ShowSkills(Handbook handbook)
    {
        if (handbook.Cards.Find(hero => hero.CardID == mCurCardID) is not { } known)
            return;
        foreach (var ((cell, skill), i) in mSkills.Zip(known.Skills).Select(static (pair, i) => (pair, i)))
        {
            cell.SetActive(true);
            cell.Attach(SkillTemplateSet.Instance.getSkillTemplate(skill), i, false);
        }
    }

    private void show3D() => ShowFigure(true);

    private void show2D(int cardID)
    {
        ShowFigure(false);
        Run(Global.loadHalfBodyTextureTo(mSSRImage, HeroLook.Of(cardID).Painting));
    }

    private void ShowFigure(bool on)
    {
        mSwitchBtnText.Text = on ? "2D" : "3D";
        mSSRBg.SetActive(!on);
        mSSRImage.SetActive(!on);
        mLimitDrawPos.mModelTexture.SetActive(on);
    }
}
