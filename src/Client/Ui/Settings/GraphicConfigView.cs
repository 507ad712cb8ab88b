/*
 * Shows two switches, one for the frame rate and one for preloading, and knows the rate only as on
 * or off.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The settings for the frame rate and for loading seals in advance.</summary>
public sealed class GraphicConfigView : BaseView
{
    readonly CustomToggle _hightGraphicToggle = Ui.Switch();
    readonly CustomToggle _onPreLoadSealToggle = Ui.Switch();

    public GraphicConfigView()
    {
        Place.Stretch();
        this.Put(
            SettingRow.Page(
                SettingRow.Switch("なめらかな動き", "1秒に60コマで描く（オフなら30コマ）", _hightGraphicToggle),
                SettingRow.Switch("シールの先読み", "持っているシールの絵を先に読みこんでおく", _onPreLoadSealToggle)
            )
        );
    }

    public Observable<bool> HighGraphicObservable => _hightGraphicToggle.Changed;
    public Observable<bool> PreLoadSealObservable => _onPreLoadSealToggle.Changed;

    /// <summary>
    /// Takes plain flags, since the presenter turns the rate into one. Nothing is notified, so
    /// filling the page doesn't set the rate again.
    /// </summary>
    public void Initialize(bool isHighGraphic, bool isPreLoadSeal)
    {
        _hightGraphicToggle.SetWithoutNotify(isHighGraphic);
        _onPreLoadSealToggle.SetWithoutNotify(isPreLoadSeal);
    }
}
