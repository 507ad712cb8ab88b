/*
 * Slides in a banner for each link skill and lets it fade again. CreateLinkSkill rents a banner
 * from the pool, gives it a text and a lane, waits for its clip to end and returns it. The calls
 * may overlap, and the running count in _shown spreads them over the lanes. Initialize has to come
 * first, as it makes the pool.
 */
using System.Numerics;
using Tarvo.Art;

namespace Tarvo.View.Battle;

public sealed class LinkSkillsView : BaseView
{
    const float Width = 436;

    /// <summary>The number of banners side by side. Each has disappeared by the time its place is needed again.</summary>
    const int Lanes = 3;

    /// <summary>The banner of a link skill. Its animation plays when it is enabled.</summary>
    sealed class LinkSkillView : Component
    {
        readonly Label _linkNameText = Ui.Text(Type.OnPicture with { Size = 30 });
        readonly ClipPlayer _player = new(
            new Clip("Link", 1.3f)
                .Alpha("Banner", (0, 0), (.15f, 1), (1.1f, 1), (1.3f, 0))
                .Position("Banner", new Frame<Vector2>(0, new(-48, 0), Ease.OutCubic), new Frame<Vector2>(.25f, default))
        )
        {
            PlaysOnEnable = true,
        };

        public LinkSkillView()
        {
            var mark = Ui.Glyph(Sign.Link, 34, Palette.Gold);
            mark.Place.Pin(0, .5f).At(30, 0);
            _linkNameText.Place.Stretch(72, 0, 30, 0);
            var plate = BattleArt.PlateOf(Width, 52).Named("Banner").With(new CanvasGroup()).Put(mark, _linkNameText);
            this.With(_player).Put(plate);
        }

        public bool IsPlaying => _player.IsPlaying;

        public void Initialize(string skillName, int lane)
        {
            // Moves the root, while the clip moves only the child named Banner, so sliding in
            // doesn't undo the lane. The lanes lie at 218, 666 and 1114.
            Place.LocalPosition = new(Width / 2 + lane * (Width + 12), 0, 0);
            _linkNameText.Text = skillName;
        }
    }

    ObjectPool<LinkSkillView>? _linkSkillPool;
    int _shown;

    public void Initialize() => _linkSkillPool ??= new(ObjectTemplate.Of<LinkSkillView>(), Object);

    /// <returns>Completes when the banner has disappeared.</returns>
    public async Task CreateLinkSkill(string skillName)
    {
        var banner = _linkSkillPool!.Rent();
        banner.Initialize(skillName, _shown++ % Lanes);
        // The clip may not have started yet right after renting. Without this wait, the next one
        // could end at once and the banner would go back unseen.
        await Wait.Until(() => banner.IsPlaying, Gone);
        await Wait.While(() => banner.IsPlaying, Gone);
        _linkSkillPool.Return(banner);
        _linkSkillPool.Shrink();
    }
}
