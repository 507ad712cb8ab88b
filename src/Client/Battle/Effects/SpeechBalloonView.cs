/*
 * Shows one of two balloons at a time. SetText hides the current one, chooses the next by
 * comparing the ability's code with the remembered stance, and starts a timer that hides it again.
 * _speechBalloonObject points to the balloon chosen last, and showing and hiding go through it.
 * Each new text renews the cancellation source, so that an earlier timer can't hide the newer
 * balloon.
 */
using Tarvo.Art;

namespace Tarvo.View.Battle;

/// <summary>Two balloons: one for the ability in use, one for the ability being prepared.</summary>
public sealed class SpeechBalloonView : BaseView
{
    const int VIEW_MILLI_SEC = 2000;
    const int TRUNCATION_THRESHOLD_MSEC = 2000;
    const int THOUSAND_FRACTION = 1000;

    readonly FieldBalloon _ability;
    readonly FieldBalloon _stance;
    FieldBalloon _speechBalloonObject;
    CancellationTokenSource? _viewing;
    string _stanceAbilityCode = "";

    public SpeechBalloonView(bool hangsDown)
    {
        _speechBalloonObject = _ability = new(hangsDown ? 20 : 24, Palette.Paper, hangsDown);
        _stance = new(32, Palette.Coral.Light(.5f), hangsDown);
        this.Put(_ability.Hidden(), _stance.Hidden());
    }

    public void Initialize() => _ability.Object.Active = _stance.Object.Active = false;

    public void SetAbilityVoice(ActiveAbilityMaster abilityMaster)
    {
        // Has to be set before SetText, which compares it with the code it is given and so picks
        // the stance balloon.
        _stanceAbilityCode = abilityMaster.Code;
        // The text ends 2 s before the recast time does: 10 s give 10 × 1000 - 2000 = 8000 ms.
        SetText(
            abilityMaster.StanceName.Length > 0 ? abilityMaster.StanceName : abilityMaster.Name,
            abilityMaster.RecastSec * THOUSAND_FRACTION - TRUNCATION_THRESHOLD_MSEC,
            abilityMaster.Code
        );
    }

    /// <param name="viewMSec">0 for the usual time.</param>
    public void SetText(string word, int viewMSec, string abilityCode)
    {
        // When the prepared ability is used, its code still matches and the text stays in the
        // stance balloon. Any other code forgets the stance.
        var isStance = _stanceAbilityCode.Length > 0 && _stanceAbilityCode == abilityCode;
        if (!isStance)
            _stanceAbilityCode = "";
        SetActiveSpeechBallon(false);
        _speechBalloonObject = isStance ? _stance : _ability;
        _speechBalloonObject.Text = word;
        _speechBalloonObject.Place.AnchoredPosition = default;
        Viewing(viewMSec == 0 ? VIEW_MILLI_SEC : viewMSec, Tasks.Renew(ref _viewing, Gone).Token).Forget();
    }

    async Task Viewing(int viewMSec, CancellationToken token)
    {
        SetActiveSpeechBallon(true);
        var shownMSec = 0f;
        while (shownMSec < viewMSec)
        {
            await Wait.NextFrame(token);
            // Time counts only while this object is active, so a balloon hidden through
            // SetActiveView keeps what is left of its time.
            if (Object.ActiveSelf)
                shownMSec += Time.Delta * THOUSAND_FRACTION;
        }
        SetActiveSpeechBallon(false);
    }

    public void SetActiveSpeechBallon(bool active) => _speechBalloonObject.Object.Active = active;

    public void SetActiveView(bool isActive) => Object.Active = isActive;
}
