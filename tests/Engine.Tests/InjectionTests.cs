/*
 * Checks how objects get what they need through Inject, on fields and on methods. Shop and Purse
 * need each other, and Buyer, a component copied from a template, needs a shop and a manager. Only
 * the manager is registered, by its interface; the shared shop and purse are made on demand.
 */
namespace Mirel.Engine.Tests;

public sealed class InjectionTests : StageTest
{
    sealed class Purse
    {
        /// <summary>
        /// Fields can close the circle of Shop and Purse, since both objects can exist before
        /// either is filled. Constructor parameters couldn't.
        /// </summary>
        [Inject]
        public readonly Shop Shop;
    }

    sealed class Shop
    {
        [Inject]
        readonly Purse _purse;

        public Purse Purse => _purse;
    }

    interface IManager;

    sealed class Manager : IManager;

    sealed class Buyer : Component
    {
        [Inject]
        readonly Shop _shop;

        public (Shop Shop, IManager Manager, IDisposable? Optional) Given { get; private set; }
        public bool FilledBeforeCreated { get; private set; }

        /// <summary>
        /// Reads _shop, so Given.Shop is set only if fields are filled before methods are called.
        /// OnCreated then shows that both came before it.
        /// </summary>
        [Inject]
        void Setup(IManager manager, IDisposable? optional = null) => Given = (_shop, manager, optional);

        protected override void OnCreated() => FilledBeforeCreated = Given.Shop is not null;
    }

    [Fact]
    public void Shared_objects_exist_once_and_refer_to_each_other_and_copies_are_injected_before_they_start()
    {
        Stage.Shared.Use<IManager>(new Manager());
        var (one, two) = (ObjectTemplate.Of<Buyer>().Copy<Buyer>(), ObjectTemplate.Of<Buyer>().Copy<Buyer>());
        // Nobody provides an IDisposable, so the parameter keeps its default instead of causing an
        // error.
        Assert.True(one.FilledBeforeCreated && one.Given.Optional is null);
        Assert.Same(one.Given.Shop, two.Given.Shop);
        Assert.Same(one.Given.Shop, one.Given.Shop.Purse.Shop);
        Assert.Equal("Buyer(Clone)", one.Object.Name);
    }

    [Fact]
    public void A_missing_service_is_named()
    {
        // No manager is registered here, and unlike the disposable it has no default.
        var error = Assert.Throws<InvalidOperationException>(() => ObjectTemplate.Of<Buyer>().Copy());
        Assert.Contains("IManager", error.Message);
    }
}
