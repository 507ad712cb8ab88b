using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

public sealed class AutoBattlePostingView : BaseView
{
    readonly Label _numText = Ui.Text(Type.OnPicture with { Size = 28 }, align: TextAlign.MiddleLeft);
    readonly CustomButton _stopButton = Ui.Secondary("やめる", size: 26);

    public AutoBattlePostingView()
    {
        Place.Sized(520, 76);
        var plate = new Sticker("battle plate", BattleArt.Plate);
        plate.Place.Stretch();
        var sign = Ui.Glyph(Sign.Auto, 36, Palette.Gold);
        sign.Place.Pin(0, .5f).At(28, 0);
        _numText.Place.Stretch(80, 0, 190, 0);
        _stopButton.Place.Pin(1, .5f).At(-12, 0).Sized(160, 52);
        this.Put(plate, sign, _numText, _stopButton).Hidden();
    }

    public Observable<Unit> OnButtonClickObservable => _stopButton.Clicked;

    public void Initialize(bool isAuto) => SetActive(isAuto);

    public void SetActive(bool isActive) => Object.Active = isActive;

    public void SetCommonContents(int currentAutoBattleNum, int autoBattleNum) =>
        _numText.Text = $"くりかえし {currentAutoBattleNum}/{autoBattleNum}";

    public void SetTowerContents(int climbed) => _numText.Text = $"自動踏破 {climbed}階め";

    public void SetButtonInteractable(bool isInteractable) => _stopButton.Interactable = isInteractable;
}
