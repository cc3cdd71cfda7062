// One program, four games: --game chooses, and the first is the default.
return Engine.Host.Run(args,
    VessarkQV.Game.Entry.Game, VessarkObrent.Game.Entry.Game, Ostrevan.Game.Entry.Game, Tamsorel.Game.Entry.Game);
