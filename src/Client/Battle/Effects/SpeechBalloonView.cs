using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data.Master;

namespace Tarvo.View.Battle;

/// <summary>Two balloons: one for what is done, one for what is about to be done.</summary>
public sealed class SpeechBalloonView : BaseView
{
    const int VIEW_MILLI_SEC = 2000;
    const int TRUNCATION_THRESHOLD_MSEC = 2000;
    const int THOUSAND_FRACTION = 1000;

    readonly Balloon _ability = Ui.Balloon("", 22);
    readonly Balloon _stance = Ui.Balloon("", 28);
    Balloon _speechBalloonObject;
    CancellationTokenSource? _viewing;
    string _stanceAbilityCode = "";

    public SpeechBalloonView()
    {
        _speechBalloonObject = _ability;
        _stance.Color = Palette.Coral.Light(.55f);
        this.Put(BattleArt.Spaced(_ability).Hidden(), BattleArt.Spaced(_stance).Hidden());
    }

    public void Initialize() => _ability.Object.Active = _stance.Object.Active = false;

    public void SetAbilityVoice(ActiveAbilityMaster abilityMaster)
    {
        _stanceAbilityCode = abilityMaster.Code;
        SetText(
            abilityMaster.StanceName.Length > 0 ? abilityMaster.StanceName : abilityMaster.Name,
            abilityMaster.RecastSec * THOUSAND_FRACTION - TRUNCATION_THRESHOLD_MSEC,
            abilityMaster.Code
        );
    }

    /// <param name="viewMSec">0 for the usual time.</param>
    public void SetText(string word, int viewMSec, string abilityCode)
    {
        var isStance = _stanceAbilityCode.Length > 0 && _stanceAbilityCode == abilityCode;
        if (!isStance)
            _stanceAbilityCode = "";
        SetActiveSpeechBalloon(false);
        _speechBalloonObject = isStance ? _stance : _ability;
        _speechBalloonObject.Text = word;
        _speechBalloonObject.Place.AnchoredPosition = default;
        Viewing(viewMSec == 0 ? VIEW_MILLI_SEC : viewMSec, Tasks.Renew(ref _viewing, Gone).Token).Forget();
    }

    async Task Viewing(int viewMSec, CancellationToken token)
    {
        SetActiveSpeechBalloon(true);
        var shownMSec = 0f;
        while (shownMSec < viewMSec)
        {
            await Wait.NextFrame(token);
            if (Object.ActiveSelf)
                shownMSec += Time.Delta * THOUSAND_FRACTION;
        }
        SetActiveSpeechBalloon(false);
    }

    public void SetActiveSpeechBalloon(bool active) => _speechBalloonObject.Object.Active = active;

    public void SetActiveView(bool isActive) => Object.Active = isActive;
}
