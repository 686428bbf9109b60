using ClientCore;
using Engine;

namespace Game;

// The pages on which the player says who they are.
public sealed partial class UGUI_LoginUI
{
    private const float LongestWelcome = 580;

    /// <summary>The ways of signing in through others, by the names of their buttons.</summary>
    private static readonly Dictionary<string, string> methods = new()
    {
        ["googleLogin"] = "Google",
        ["gamecenterLogin"] = "GameCenter",
        ["appleLogin"] = "Apple",
        ["fbLogin"] = "Facebook",
    };

    /// <summary>For the game's own accounts: in as a guest, or with a name.</summary>
    private SceneObject mLoginInputObj = null!;
    private SceneObject mWelcome = null!;
    private Label mGuestLabel = null!;

    /// <summary>No wider than its words, because heroes stand beside it.</summary>
    private Rect mGuestPlate = null!;
    private SceneObject mAccountForm = null!;
    private InputField mAccountLabel = null!;
    private InputField mPasswordLabel = null!;

    /// <summary>For channels that players sign in to elsewhere.</summary>
    private SceneObject mAndroidNormalLoginObj = null!;
    private SceneObject mSumsungLoginObj = null!;
    private SceneObject mZandoroLoginObj = null!;

    private SceneObject mRegisterObj = null!;
    private InputField mNewAccount = null!;
    private InputField mNewPassword = null!;
    private InputField mNewPasswordAgain = null!;

    private bool wantsAccount;

    private void ShowLogin()
    {
        if (Global.authType is not (AuthType.AT_Internal or AuthType.AT_Ossmere or AuthType.AT_Kestlin or AuthType.AT_KestlinCN))
        {
            if (!Global.autoLogin || !way.onAutoLogin())
                mAndroidNormalLoginObj.SetActive(true);
            return;
        }

        mLoginInputObj.SetActive(true);
        if (way.GuestName is { Length: > 0 } guest)
            mGuestLabel.Text = $"Welcome back, {guest}! Your heroes are waiting.";
        mGuestPlate.Size = mGuestPlate.Size with { X = Math.Min(LongestWelcome, mGuestLabel.PreferredWidth + 44) };
        var (name, password) = SignIn.ReadSavedAccount();
        if (name.Length > 0 && mAccountLabel.Text.Length == 0)
        {
            (mAccountLabel.Text, mPasswordLabel.Text) = (name, password);
            wantsAccount = true;
        }

        ShowForm(wantsAccount);
    }

    private void ShowForm(bool wanted)
    {
        wantsAccount = wanted;
        mWelcome.SetActive(!wanted);
        mAccountForm.SetActive(wanted);
    }

    private void onSubmitAccount() => way.SignInWithAccount(mAccountLabel.Text, mPasswordLabel.Text);

    private void onClickAccount()
    {
        ShowForm(true);
        mAccountLabel.Focus();
    }

    private void onClickWelcome() => ShowForm(false);

    private void onClickZDLoginBtn() => way.SignInWithPublisher();

    private void onClickCreateAccount() => way.Register(mNewAccount.Text, mNewPassword.Text, mNewPasswordAgain.Text);
}
