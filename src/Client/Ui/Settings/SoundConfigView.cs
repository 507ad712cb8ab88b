/*
 * Shows a slider, a number and a switch for music and for sound effects. The switches mean "heard"
 * while the settings store "muted", so the value is inverted in both directions. SetBgm and SetSe
 * bring a whole row up to date through the shared Set.
 */
using SkiaSharp;
using Tarvo.Core.Component;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

public sealed class SoundConfigView : BaseView
{
    static readonly SKColorF _defaultColor = SKColors.White;
    /// <summary>
    /// White at 35% opacity, for the slider of a muted row.
    /// </summary>
    static readonly SKColorF _grayOutColor = new(1, 1, 1, .35f);

    readonly CustomToggle _bgmMuteToggle = Ui.Switch();
    readonly CustomToggle _seMuteToggle = Ui.Switch();
    /// <summary>
    /// Runs from 0 to 100. The 70 only lasts until SetBgm puts in the stored volume.
    /// </summary>
    readonly SliderWithEventTrigger _bgmVolumeSlider = Ui.Slider(0, 100, 70).Sized(420, 44);
    readonly SliderWithEventTrigger _seVolumeSlider = Ui.Slider(0, 100, 70).Sized(420, 44);
    readonly Label _bgmVolume = Ui.Text(Type.Number, align: TextAlign.MiddleRight).Sized(80, 44);
    readonly Label _seVolume = Ui.Text(Type.Number, align: TextAlign.MiddleRight).Sized(80, 44);

    public SoundConfigView()
    {
        Place.Stretch();
        this.Put(
            SettingRow.Page(
                SettingRow.Of("音楽", "画面ごとの曲", _bgmVolumeSlider, _bgmVolume, _bgmMuteToggle),
                SettingRow.Of("効果音", "ボタンやバトルの音", _seVolumeSlider, _seVolume, _seMuteToggle)
            )
        );
    }

    /// <summary>True while it is muted.</summary>
    public Observable<bool> BgmMuteObservable => _bgmMuteToggle.Changed.Select(static isHeard => !isHeard);
    public Observable<bool> SeMuteObservable => _seMuteToggle.Changed.Select(static isHeard => !isHeard);
    public Observable<float> BgmVolumeObservable => _bgmVolumeSlider.Changed;
    public Observable<float> SeVolumeObservable => _seVolumeSlider.Changed;

    public void SetBgm(int volume, bool isMute) => Set(_bgmVolumeSlider, _bgmVolume, _bgmMuteToggle, volume, isMute);

    public void SetSe(int volume, bool isMute) => Set(_seVolumeSlider, _seVolume, _seMuteToggle, volume, isMute);

    /// <summary>
    /// Must stay silent: the presenter calls it after every change, and a notification from here
    /// would come back as another one.
    /// </summary>
    static void Set(SliderWithEventTrigger slider, Label number, CustomToggle heard, int volume, bool isMute)
    {
        slider.SetWithoutNotify(volume);
        number.Text = $"{volume}";
        heard.SetWithoutNotify(!isMute);
        // Tints the parts below the slider and leaves out graphics on the slider's own object.
        foreach (var graphic in slider.Object.GetAllInChildren<Graphic>().Where(graphic => graphic.Object != slider.Object))
            graphic.Color = isMute ? _grayOutColor : _defaultColor;
    }
}
