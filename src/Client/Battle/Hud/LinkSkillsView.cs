using System.Numerics;
using Mirel.Engine;
using Tarvo.Art;

namespace Tarvo.View.Battle;

public sealed class LinkSkillsView : BaseView
{
    /// <summary>One link by name; it plays when it is switched on.</summary>
    sealed class LinkSkillView : Component
    {
        readonly Label _linkNameText = Ui.Text(Type.OnPicture with { Size = 38 });
        readonly ClipPlayer _player = new(
            new Clip("Link", 1.5f)
                .Alpha("Banner", (0, 0), (.15f, 1), (1.25f, 1), (1.5f, 0))
                .Position(
                    "Banner",
                    new Frame<Vector2>(0, new(0, -60), Ease.OutCubic),
                    new Frame<Vector2>(.25f, default, Ease.Linear),
                    // Fast enough to have made room when the next one comes.
                    new Frame<Vector2>(1.5f, new(0, 190))
                )
        )
        {
            PlaysOnEnable = true,
        };

        public LinkSkillView()
        {
            var mark = Ui.Text(Type.OnPicture with { Size = 24, Color = Palette.Gold }, "リンク");
            mark.Place.Pin(0, .5f).At(34, 0).Sized(100, 40);
            _linkNameText.Place.Stretch(130, 0, 34, 0);
            var plate = BattleArt.PlateOf(680, 72).Named("Banner").With(new CanvasGroup()).Put(mark, _linkNameText);
            this.With(_player).Put(plate);
        }

        public bool IsPlaying => _player.IsPlaying;

        public void Initialize(string skillName)
        {
            Place.LocalPosition = default;
            _linkNameText.Text = skillName;
        }
    }

    ObjectPool<LinkSkillView>? _linkSkillPool;

    public void Initialize() => _linkSkillPool ??= new(ObjectTemplate.Of<LinkSkillView>(), Object);

    /// <returns>Ends when it has been read.</returns>
    public async Task CreateLinkSkill(string skillName)
    {
        var banner = _linkSkillPool!.Rent();
        banner.Initialize(skillName);
        await Wait.Until(() => banner.IsPlaying, Gone);
        await Wait.While(() => banner.IsPlaying, Gone);
        _linkSkillPool.Return(banner);
        _linkSkillPool.Shrink();
    }
}
