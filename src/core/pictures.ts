import { Picture } from '#engine/Picture';
import { defineClass } from './classes';

// Lists of pictures take them from the pool like any cell.
defineClass('Picture', Picture);
