/*
 * Checks how the cost of layout, hit-testing and frame steps grows with the number of objects. Run
 * builds two crowds that differ only in size, and Compare times the same action on both in turn.
 * Both crowds stay alive until the last of the three results has been taken.
 */
using System.Numerics;
using Mirel.Engine;

namespace Tarvo.Bench;

/// <summary>Ten times as many objects may cost little more than ten times as much.</summary>
static class Growth
{
    const int PerList = 100;

    /// <summary>A component that does a little in each frame.</summary>
    sealed class Walker : Component
    {
        public float Way { get; private set; }

        protected override void OnFrame() => Way += Time.Delta;
    }

    public static IEnumerable<Ratio> Run()
    {
        using var small = new Crowd(1_000);
        using var large = new Crowd(10_000);
        yield return Compare("layout", c => c.Layout());
        yield return Compare("hit-testing", c => c.Hit());
        yield return Compare("frame steps", c => c.Step());

        Ratio Compare(string what, Action<Crowd> act)
        {
            var (many, few) = Turns.Measure(() => act(large), () => act(small));
            // Growth in exact proportion gives 10, so a limit of 12 leaves a fifth for other
            // costs.
            return new($"{what} of 10,000 objects / of 1,000", many / few, 12, $"{many:0.000} ms, {few:0.000} ms");
        }
    }

    /// <summary>Lists of cells that are laid out, hit-tested and updated in each frame.</summary>
    sealed class Crowd : IDisposable
    {
        readonly HeadlessGame _game = new();
        readonly List<VerticalGroup> _lists = [];
        bool _wide;

        public Crowd(int count)
        {
            var canvas = new Canvas();
            _game.Stage.Scenes.Active.Place(canvas.Object);
            // 1,000 cells make 10 lists and 10,000 make 100; the length of a list stays the same.
            for (var i = 0; i < count / PerList; i++)
            {
                var list = new VerticalGroup { Spacing = 2 };
                // Ten lists stand side by side, and each further ten start 20 lower or higher:
                // list 23 has column 3 and row 2, thus x = -130 and y = -60.
                list.Place.At(i % 10 * 90 - 400, i / 10 * 20 - 100).Sized(80, 900);
                for (var k = 0; k < PerList; k++)
                    list.Put(new Image().With(new Walker()).Placed(p => p.Sized(60, 6)));
                canvas.Put(list);
                _lists.Add(list);
            }
            Step();
        }

        public void Step() => _game.Step();

        public void Layout()
        {
            // The spacing alternates between 2 and 3, so each call really changes it; a constant
            // value would leave nothing new to arrange after the first call.
            _wide = !_wide;
            foreach (var list in _lists)
            {
                list.Spacing = _wide ? 3 : 2;
                Stage.Arrange(list.Object);
            }
        }

        public void Hit() => _game.Stage.Input.Under(new Vector2(700, 500));

        public void Dispose() => _game.Dispose();
    }
}
