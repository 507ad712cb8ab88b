using System.Numerics;
using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Desktop;

/// <summary>What the window shows until the game has its title: a landscape, its people, and whether the server answers.</summary>
sealed class Demonstration : Component
{
    readonly Label _serverLabel = new("サーバーを準備しています…", new TextStyle { Size = 30, RimColor = new SKColorF(.14f, .12f, .28f) });
    readonly Task<Uri> _server;

    public Demonstration(Task<Uri> server)
    {
        _server = server;
        this.With(new Canvas())
            .Put(new Backdrop().Placed(p => p.Stretch()), _serverLabel.Placed(p => p.Pin(.5f, 0).At(0, 60).Sized(1200, 60)));
        Element[] elements = [Element.Red, Element.Blue, Element.Green, Element.Yellow, Element.Purple];
        for (var i = 0; i < elements.Length; i++)
            this.Put(new Person(i * 7 + 3, elements[i]).Placed(p => p.Pin(.5f, 0).At((i - 2) * 330, 130)));
    }

    protected override void OnCreated() => ShowServer().Forget();

    async Task ShowServer()
    {
        try
        {
            _serverLabel.Text = $"ゲームサーバー：{await _server}";
        }
        catch (Exception error)
        {
            Log.Exception(error);
            _serverLabel.Text = "ゲームサーバーを起動できませんでした";
        }
    }

    /// <summary>Drawn anew only when the window changes its shape.</summary>
    sealed class Backdrop : Graphic
    {
        SKImage? _picture;

        protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
        {
            if (_picture is null || _picture.Width != (int)box.Width || _picture.Height != (int)box.Height)
            {
                _picture?.Dispose();
                using var surface = SKSurface.Create(new SKImageInfo((int)box.Width, (int)box.Height));
                Landscapes.Draw(surface.Canvas, SKRect.Create(box.Width, box.Height), Land.Meadow);
                surface.Canvas.Letters("TARVO", box.Width / 2, 300, 210);
                _picture = surface.Snapshot();
            }
            canvas.DrawImage(_picture, box, new SKSamplingOptions(SKFilterMode.Linear));
        }

        protected override void OnDestroyed() => _picture?.Dispose();
    }

    /// <summary>Is pressed on when its picture is ready, breathes, and hops when tapped.</summary>
    sealed class Person : Component
    {
        const int Width = 600;
        const int Height = 500;
        readonly Image _image = new();
        readonly Task<Texture> _picture;
        Tween? _hop;

        public Person(int seed, Element element)
        {
            _picture = Task.Run(() => Cut(new Figure(seed, element)));
            this.With(_image);
            Place.Pivot = new Vector2(.5f, 0);
            Place.Size = new Vector2(Width, Height);
            PointerTrigger.Of(Object).Clicked.Subscribe(_ => Hop());
        }

        protected override void OnStarted() => Appear().Forget();

        static Texture Cut(Figure figure)
        {
            using var surface = SKSurface.Create(new SKImageInfo(Width, Height));
            figure.Draw(surface.Canvas, Width / 2, Height - 30, Height - 90);
            return new Texture(surface.Snapshot());
        }

        async Task Appear()
        {
            _image.Enabled = false;
            _image.Sprite = new Sprite(await _picture, ownsTexture: true);
            _image.Enabled = true;
            Place.LocalScale = new Vector3(.8f);
            await this.ScaleTo(1, .25f).Ease(Ease.OutBack).With(Object);
            _ = Tweens
                .To(() => Place.LocalScale, s => Place.LocalScale = s, new Vector3(1, 1.02f, 1), .8f)
                .Ease(Ease.InOutSine)
                .Loops(-1, LoopKind.BackAndForth)
                .With(Object);
        }

        void Hop()
        {
            if (_hop is null or { IsOver: true })
                _hop = this.SlideY(190, .15f).Loops(2, LoopKind.BackAndForth).With(Object);
        }
    }
}
