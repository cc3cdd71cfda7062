// One program, four games: --game chooses.
return Engine.Host.Run(args, Tamsorel.Game.Entry.Game, VessarkQV.Game.Entry.Game);
